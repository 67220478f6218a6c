/*
 * Builds the container of services, puts it behind `Ioc` and adds the areas of the first screen.
 * The three arguments are objects that the caller has already made, so every lookup gets the same
 * ones. The other services get their dependencies from the container that their factory receives.
 * The steps depend on their order: the container must be in use before the areas come, and the
 * first list is asked for at the end.
 */
import { addAreas } from '#/app/app_base/area_loader.ts'
import { VisibleService } from '#/app/app_base/home_tabs/visible_service.ts'
import { packageModules } from '#/app/app_base/package_modules.ts'
import { ballAppRouter } from '#/app/app_base/router.tsx'
import { IHomeBloc } from '#/app/app_services/welcome/home_bloc.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { addBallService } from '#/core/service/add_ball_service.ts'
import { Logger } from '#/core/service/logger.ts'
import { UmengService } from '#/core/service/umeng_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import {
  InjectorObjectContainer,
  Ioc,
  type ObjectContainer,
  type ServiceKey,
} from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { BasketballLiveService, FootballLiveService } from '#/match/service/live_service_keys.ts'

/** Sets up the app's services and the areas of its first screen. */
export function configureProgram(
  storage: IStorage,
  appService: IAppService,
  appearanceService: IAppearanceService,
): void {
  PageRouter.register(ballAppRouter)
  const container = new InjectorObjectContainer()
  addBallService(container, appService)
  container.registerSingleton(ILogger, () => new Logger())
  container.registerSingleton(IStorage, () => storage)
  container.registerSingleton(IAppearanceService, () => appearanceService)
  container.registerSingleton(
    IUmengService,
    (it) => new UmengService(appService.channel, it.getRequired(ILogger)),
  )
  // The home bloc is looked up within the inner function, at each question, and not while this
  // service is built. The answer is therefore the current value of `isShowHome`.
  container.registerSingleton(
    IVisibleService,
    (it) =>
      new VisibleService(
        it.getRequired(IAppConfigService),
        it.getRequired(IStorage),
        () => it.getRequired(IHomeBloc).isShowHome.value,
      ),
  )
  // `addAreas` is given no container, so the one to fill must be in use by now.
  Ioc.use(container)
  addAreas(packageModules)
  // Comes last because it looks services up at once, and a required service must be registered by
  // then.
  startFirstList(container)
}

/**
 * The record needs an entry for each sport, or it doesn't compile. While football is the current
 * sport, `startFirstList` looks up `FootballLiveService`; it drops the result, because only the
 * lookup matters.
 */
const liveServices: Readonly<Record<SportsType, ServiceKey<unknown>>> = {
  [SportsType.football]: FootballLiveService,
  [SportsType.basketball]: BasketballLiveService,
}

/** Starts to load the first list of the scores tab before the tab is drawn. */
const startFirstList = (container: ObjectContainer): void =>
  void container.getRequired(liveServices[container.getRequired(ISportsService).currentSportsType.value])
