import {
  asyncScheduler,
  distinctUntilChanged,
  filter,
  groupBy,
  map,
  mergeMap,
  type Observable,
  skip,
  switchMap,
  throttleTime,
} from 'rxjs'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { EventSubject, type ValueSubject } from '#/framework/vq/subject.ts'
import { SerialQueue } from '#/match/follow/serial_queue.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import type { IMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'

const uploadPauseMs = 3000

export interface MatchNotesOptions {
  dao: Pick<MatchDAO<StoredMatch>, 'getNotesByScheduleIds' | 'insertOrReplaceNote' | 'deleteNoteList'>
  syncService: IMatchFollowSyncService
  followedIds: ValueSubject<number[]>
  currentUser: ICurrentUserService
  logger: ILogger
}

/**
 * The notes on the matches of one sport. Outlives the pages that show them, so that what is written right before one
 * closes reaches the cloud, and only once.
 */
export class MatchNotes {
  /** A note that was deleted comes without a text. */
  readonly changed = new EventSubject<NoteModel>()
  /** The cloud may have changed any of them. */
  readonly replaced: Observable<unknown>
  private readonly options: MatchNotesOptions
  private readonly turns = new SerialQueue()

  constructor(options: MatchNotesOptions) {
    this.options = options
    const { syncService, currentUser } = options
    this.replaced = syncService.progress.pipe(
      skip(1),
      filter((progress) => progress === 1),
    )
    const latestOfEach = this.changed.pipe(
      groupBy(({ scheduleId }) => scheduleId),
      mergeMap(throttleTime(uploadPauseMs, asyncScheduler, { leading: false, trailing: true })),
    )
    currentUser.user
      .pipe(
        map((user) => user?.userId),
        distinctUntilChanged(),
        // What one user has written doesn't wait for the next one's cloud.
        switchMap(() => latestOfEach),
      )
      .subscribe((note) => this.upload(note))
  }

  /** Of those matches that have one. Nothing when they can't be read. */
  async read(matchIds: readonly number[]): Promise<NoteModel[] | undefined> {
    const notes = await this.inTurn(() => this.options.dao.getNotesByScheduleIds(matchIds))
    return notes?.map(({ scheduleId, text }) => ({ scheduleId, text }))
  }

  async store(note: NoteModel): Promise<void> {
    await this.inTurn(async () => {
      await this.options.dao.insertOrReplaceNote({ ...note, updateTime: new Date() })
      this.changed.next(note)
    })
  }

  async delete(scheduleId: number): Promise<void> {
    await this.inTurn(async () => {
      const stored = await this.options.dao.getNotesByScheduleIds([scheduleId])
      if (stored.length === 0) return
      await this.options.dao.deleteNoteList(stored.flatMap(({ id }) => id ?? []))
      this.changed.next({ scheduleId, text: '' })
    })
  }

  /** Each letter that is typed comes as a note of its own: the last one must win. */
  private async inTurn<T>(job: () => Promise<T>): Promise<T | undefined> {
    try {
      return await this.turns.run(job)
    } catch (error) {
      this.options.logger.e('The notes could not be read or written', error)
      return undefined
    }
  }

  private upload({ scheduleId, text }: NoteModel): void {
    const { followedIds, syncService } = this.options
    if (followedIds.value?.includes(scheduleId)) void syncService.updateNoteToCloud(text, scheduleId)
  }
}

export const FootballMatchNotes = serviceKey<MatchNotes>('match.FootballMatchNotes')
export const BasketballMatchNotes = serviceKey<MatchNotes>('match.BasketballMatchNotes')
