import { firstValueFrom, race, timer } from 'rxjs'
import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import type { LiveService } from '#/match/live/live_service.ts'

/** In both sports, the list type with this number holds every match of the day. */
const wholeDayListType = 1
const longestWaitMs = 3000

/** The live list of a sport, for code that must also work when the list doesn't come. */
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

  /**
   * Waits for the first list, but only for a while: the list of a sport that is not shown never comes. All callers
   * share one wait.
   */
  async wait(): Promise<void> {
    const list = this.liveService?.scheduleListController
    if (!list || list.hasValue) return
    // `then` drops the result, so that the promise doesn't keep a list of a thousand matches in memory.
    this.waiting ??= firstValueFrom(race(list, timer(longestWaitMs))).then(() => {})
    await this.waiting
  }
}
