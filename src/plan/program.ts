/*
 * Bundles the plans' routes, theme and remote service into one module object. `register` only
 * stores a factory; the factory gets the container as `it` and builds the HTTP client for the
 * `api` type from it.
 */
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { planRouter } from '#/plan/router.tsx'
import { IPlanRemoteService, PlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { getPlanTheme } from '#/plan/theme.ts'

export const planModule: PackageModule = {
  routes: planRouter,
  theme: { plan: getPlanTheme },
  register(container) {
    container.register(
      IPlanRemoteService,
      (it) => new PlanRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
  },
}
