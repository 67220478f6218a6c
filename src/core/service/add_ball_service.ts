/*
 * Registers the app, time and sports services in the container under their contracts. The app
 * service comes in ready-made, while the other two are built by factories.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsService } from '#/core/service/sports_service.ts'
import { TimeService } from '#/core/service/time_service.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'

export function addBallService(container: ObjectContainer, appService: IAppService): void {
  container.registerSingleton(IAppService, () => appService)
  container.registerSingleton(ITimeService, () => new TimeService())
  // getRequired needs an IStorage in the container by the time this factory runs.
  container.registerSingleton(ISportsService, (it) => new SportsService(it.getRequired(IStorage)))
}
