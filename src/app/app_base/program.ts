import { packageModules } from '#/app/app_base/package_modules.ts'
import { ballAppRouter } from '#/app/app_base/router.tsx'
import type { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { addBallService } from '#/core/service/add_ball_service.ts'
import { Logger } from '#/core/service/logger.ts'
import { UmengService } from '#/core/service/umeng_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { installThemes } from '#/ui/theme/theme.ts'

/** Lets every area register its services, then lets each connect them. */
export function configureProgram(
  storage: IStorage,
  appService: IAppService,
  appearanceService: IAppearanceService,
): void {
  installThemes(packageModules)
  PageRouter.register(ballAppRouter)
  for (const module of packageModules) PageRouter.register(module.routes ?? {})
  const container = new InjectorObjectContainer()
  addBallService(container, appService)
  container.registerSingleton(ILogger, () => new Logger())
  container.registerSingleton(IStorage, () => storage)
  container.registerSingleton(IAppearanceService, () => appearanceService)
  container.registerSingleton(
    IUmengService,
    (it) => new UmengService(appService.channel, it.getRequired(ILogger)),
  )
  for (const module of packageModules) module.register?.(container)
  Ioc.use(container)
  for (const module of packageModules) module.configure?.(container)
}
