/*
 * Describes the prospect feature to the rest of the app as one module: its routes, its theme and
 * the services it puts into the container.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { prospectRouter } from '#/prospect/router.tsx'
import { IProspectRemoteService, ProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { IPushAuthorService, PushAuthorService } from '#/prospect/service/push_author_service.ts'
import { getProspectTheme } from '#/prospect/theme.ts'

export const prospectModule: PackageModule = {
  routes: prospectRouter,
  theme: { prospect: getProspectTheme },
  // The remote service is built around an HTTP client for the `api` address, made from the
  // resolving container. `PushAuthorService` is registered as a singleton, so those who ask for it
  // share one object.
  register(container) {
    container.register(
      IProspectRemoteService,
      (it) => new ProspectRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
    container.registerSingleton(IPushAuthorService, () => new PushAuthorService())
  },
}
