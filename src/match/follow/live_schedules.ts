import { firstValueFrom, race, timer } from 'rxjs'
import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import type { LiveService } from '#/match/live/live_service.ts'

/** In both sports the list type with this code holds every match of the day. */
const wholeDayListType = 1
const longestWaitMs = 3000

/** The live list of a sport, for those who have to do without it when it doesn't come. */
export class LiveSchedules<M extends IdModel, S extends ScheduleModel<M>> {
  private readonly liveService: LiveService<M, S, IdModel, unknown, number> | undefined
  private waiting: Promise<unknown> | undefined

  constructor(liveService: LiveService<M, S, IdModel, unknown, number> | undefined) {
    this.liveService = liveService
  }

  get isWholeDayKnown(): boolean {
    return (
      this.liveService?.scheduleListController.value !== undefined &&
      this.liveService.scheduleListTypeController.value === wholeDayListType
    )
  }

  get(matchId: number): S | undefined {
    return this.liveService?.scheduleOf(matchId)
  }

  /** All share one wait for the first list: that of a sport which is not shown never comes. */
  async wait(): Promise<void> {
    const list = this.liveService?.scheduleListController
    if (!list || list.hasValue) return
    // The promise stays, but must not keep that list of a thousand matches in memory.
    this.waiting ??= firstValueFrom(race(list, timer(longestWaitMs))).then(() => {})
    await this.waiting
  }
}
