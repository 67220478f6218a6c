/*
 * Presents the briefings to the app as a module: its routes, and a registration that ties the
 * service's key to a factory. The factory builds the service on an HTTP client for the api server.
 */
import { catRouter } from '#/cat/router.tsx'
import { CatRemoteService, ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'

export const catModule: PackageModule = {
  routes: catRouter,
  register(container) {
    container.register(
      ICatRemoteService,
      (it) => new CatRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
  },
}
