import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { StoredIds } from '#/core/storage/stored_ids.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { LiveSchedules } from '#/match/follow/live_schedules.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import type { MatchModel } from '#/match/model/match_model.ts'

const activeAfterStartMs = 10 * 60 * 60 * 1000

export interface FollowHistoryOptions {
  storage: IStorage
  storageKeys: { mixinInactiveScheduleIds: string; newPutDbScheduleIds: string }
  timeService: ITimeService
}

/** Decides which followed matches are active and which belong in the history, and announces those that move there. */
export class FollowHistory<M extends MatchModel> {
  /** The matches that have moved and that the user has not looked at yet. */
  readonly unseenIds: ValueSubject<number[] | undefined>
  /** Emits the matches that have just moved. */
  readonly moved = new EventSubject<number[]>()

  private readonly timeService: ITimeService
  private readonly live: LiveSchedules<IdModel, ScheduleModel>
  private readonly unannouncedIds: StoredIds
  private readonly storedUnseenIds: StoredIds

  constructor(options: FollowHistoryOptions, live: LiveSchedules<IdModel, ScheduleModel>) {
    const { storage, storageKeys } = options
    this.timeService = options.timeService
    this.live = live
    this.unannouncedIds = new StoredIds(storage, storageKeys.mixinInactiveScheduleIds)
    this.storedUnseenIds = new StoredIds(storage, storageKeys.newPutDbScheduleIds)
    this.unseenIds = new ValueSubject<number[] | undefined>(this.storedUnseenIds.read())
  }

  /**
   * Waits for the live list if one of the matches is over. Only that list shows whether such a match is still active.
   */
  async waitForLiveList(matches: readonly M[]): Promise<void> {
    if (matches.some(({ status }) => isOver(status))) await this.live.wait()
  }

  /**
   * A match that is over stays active while the live list has it. When that list is missing or holds only a part of the
   * day's matches, the match also stays active for ten hours after its start.
   */
  isActive(match: M): boolean {
    if (!isOver(match.status) || this.live.get(match.id)) return true
    const end = match.matchTime.getTime() + activeAfterStartMs
    return !this.live.isWholeDayKnown && end > this.timeService.now().getTime()
  }

  /**
   * Call this with the inactive matches that still have a row, and remove their rows afterwards. The next call announces
   * them. They are stored until then, so that they are announced even if the app ends in between.
   */
  move(inactiveIds: readonly number[], followedIds: readonly number[]): void {
    const moved = this.unannouncedIds
      .read()
      .filter((id) => !inactiveIds.includes(id) && followedIds.includes(id))
    if (moved.length > 0) {
      this.moved.next(moved)
      this.setUnseen([...new Set([...(this.unseenIds.value ?? []), ...moved])])
    }
    this.unannouncedIds.write(inactiveIds)
  }

  /** The user has looked at the history. */
  markSeen(): void {
    this.setUnseen(undefined)
  }

  /** Forgets matches that the user no longer follows, or that are active again. */
  keepOnly(ids: readonly number[]): void {
    const unseen = this.unseenIds.value ?? []
    const kept = unseen.filter((id) => ids.includes(id))
    if (kept.length < unseen.length) this.setUnseen(kept)
  }

  private setUnseen(ids: number[] | undefined): void {
    this.unseenIds.next(ids)
    this.storedUnseenIds.write(ids ?? [])
  }
}
