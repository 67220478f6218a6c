import type { IdModel } from '#/core/contract/id_model.ts'
import type { ISportsService } from '#/core/contract/sports_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Moment } from '#/framework/vq/moment.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { pollingIntervalMs } from '#/match/live/polling_interval.ts'

export interface LiveChangeServiceOptions<C> {
  sportsType: SportsType
  sportsService: ISportsService
  storage: IStorage
  /** The storage key of the seconds between two polls. */
  refreshDataIntervalStorageKey: string
  logger: ILogger
  /** Throws if the request fails. */
  loadChanges(): Promise<readonly C[]>
}

export interface LiveChangeBatch<C> {
  readonly changes: readonly C[]
  readonly requestTime: Moment
}

/** Polls the changes of one sport's live matches while that sport is shown. */
export class LiveChangeService<C extends IdModel> implements IDispose {
  readonly changeListController = new EventSubject<LiveChangeBatch<C>>()
  readonly errorController = new EventSubject<unknown>()

  private readonly options: LiveChangeServiceOptions<C>
  private readonly loop: Loop

  constructor(options: LiveChangeServiceOptions<C>) {
    this.options = options
    this.loop = new Loop(
      options.logger,
      () => pollingIntervalMs(options.storage, options.refreshDataIntervalStorageKey),
      () => this.poll(),
    )
  }

  dispose(): void {
    this.loop.dispose()
    this.changeListController.close()
    this.errorController.close()
  }

  private async poll(): Promise<void> {
    const { sportsService, sportsType, loadChanges } = this.options
    if (sportsService.currentSportsType.value !== sportsType) return
    const requestTime = new Moment()
    try {
      this.changeListController.next({ changes: await loadChanges(), requestTime })
    } catch (error) {
      this.errorController.next(error)
    }
  }
}
