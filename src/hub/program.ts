/*
 * Plugs the hub into the app with its routes and a factory that builds `HubRemoteService` on an
 * HTTP client for the `api` address.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { hubRouter } from '#/hub/router.tsx'
import { HubRemoteService, IHubRemoteService } from '#/hub/service/hub_remote_service.ts'

export const hubModule: PackageModule = {
  routes: hubRouter,
  register(container) {
    container.register(
      IHubRemoteService,
      (it) => new HubRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
  },
}
