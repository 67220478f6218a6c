import { asyncScheduler, groupBy, mergeMap, Subscription, throttleTime } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { SerialQueue } from '#/match/follow/serial_queue.ts'
import type { MatchNotes, WrittenNote } from '#/match/note/match_notes.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import { type MatchDAO, type StoredMatch, unknownAuthor } from '#/match/store/match_store.ts'
import { CloudDeletions, isTaken } from '#/match/sync/cloud_deletions.ts'
import { FavoritesOwner } from '#/match/sync/favorites_owner.ts'
import { StoredFavorites } from '#/match/sync/stored_favorites.ts'
import { serverInTime } from '#/platform/in_time.ts'

const notePauseMs = 3000
/** The pause after a failed sync. It doubles with each further failure. */
const firstPauseMs = 60_000
const longestPauseMs = 3_600_000

/** Syncs one sport's followed matches and notes on the phone with the user's favourites in the cloud. */
export interface IMatchFollowSyncService extends IDispose {
  /**
   * The progress of the sync, from 0 to 1. After a successful sync it stays 1, and this user is not synced again until
   * the next start of the app. If the cloud misses a later change, the sync is repeated.
   */
  readonly progress: SeededSubject<number>
  /** Everything that writes to this sport's match store must run in this queue. */
  readonly storeTurns: SerialQueue
  /**
   * Starts a sync or joins the one that is running. Does nothing after a successful sync. Never throws. A failed sync
   * is tried again later.
   */
  sync(onError?: (failure: Failure) => void): Promise<void>
  /**
   * `updateToCloud` and `deleteFromCloud` don't report failures. If the cloud misses a change, the next sync makes up
   * for it.
   */
  updateToCloud(matchIds: readonly number[]): Promise<void>
  deleteFromCloud(matchIds: readonly number[]): Promise<void>
}
export const IFootballMatchFollowSyncService = serviceKey<IMatchFollowSyncService>(
  'match.IFootballMatchFollowSyncService',
)
export const IBasketballMatchFollowSyncService = serviceKey<IMatchFollowSyncService>(
  'match.IBasketballMatchFollowSyncService',
)

export interface MatchFollowSyncServiceOptions<M extends StoredMatch> {
  sport: SportMatches<SportSchedule, M>
  dao: MatchDAO<M>
  notes: MatchNotes
  remoteService: IMatchRemoteService
  currentUser: ICurrentUserService
  storage: IStorage
  ownerStorageKey: string
  timeService: Pick<ITimeService, 'now'>
}

interface Run {
  readonly abort: AbortController
  /** `undefined` if the sync has succeeded or is no longer wanted. */
  readonly failure: Promise<Failure | undefined>
}

export class MatchFollowSyncService<M extends StoredMatch> implements IMatchFollowSyncService {
  readonly progress = new ValueSubject(0)
  readonly storeTurns = new SerialQueue()
  private readonly cloudTurns = new SerialQueue()
  private readonly options: MatchFollowSyncServiceOptions<M>
  private readonly owner: FavoritesOwner
  private readonly favorites: StoredFavorites<M>
  private readonly deletions: CloudDeletions<M>
  private readonly subscriptions = new Subscription()
  private run: Run | undefined
  private retry: ReturnType<typeof setTimeout> | undefined
  private failures = 0

  constructor(options: MatchFollowSyncServiceOptions<M>) {
    this.options = options
    const { dao, sport, storage, ownerStorageKey, currentUser, notes } = options
    this.owner = new FavoritesOwner(storage, ownerStorageKey, options.timeService)
    this.favorites = new StoredFavorites(dao, sport, this.owner, notes)
    this.deletions = new CloudDeletions({ ...options, favorites: this.favorites })
    void notes.handOver(unknownAuthor, this.owner.authorsOfOldNotes())
    this.takeUser(this.userId)
    this.subscriptions.add(
      laterUserIds(currentUser).subscribe((userId) => {
        this.takeUser(userId)
        this.stop()
      }),
    )
    this.subscriptions.add(
      notes.written.subscribe((note) => {
        if (!note.text) void this.rememberDeletedNote(note).catch(() => {})
      }),
    )
    this.subscriptions.add(
      dao.emptied.subscribe(() => {
        // Without a user or a network, no sync follows that would tell of the lost notes.
        notes.tellOfCloud()
        this.stop()
        void this.sync()
      }),
    )
    const latestOfEach = notes.written.pipe(
      groupBy(({ scheduleId }) => scheduleId),
      mergeMap(throttleTime(notePauseMs, asyncScheduler, { leading: false, trailing: true })),
    )
    this.subscriptions.add(latestOfEach.subscribe((note) => void this.tellOfNote(note)))
  }

  async sync(onError?: (failure: Failure) => void): Promise<void> {
    const { userId } = this
    if (userId === undefined || this.progress.value === 1) return
    this.run ??= this.start(userId)
    const failure = await this.run.failure
    if (failure) onError?.(failure)
  }

  updateToCloud(matchIds: readonly number[]): Promise<void> {
    return this.tellCloud(async (userId) => {
      const items = await this.favorites.getUploadItems(userId, matchIds)
      if (items.length === 0 || userId !== this.userId) return
      isTaken(await this.options.remoteService.uploadFavorites({ userId, items }))
    })
  }

  async deleteFromCloud(matchIds: readonly number[]): Promise<void> {
    const { userId } = this
    if (userId === undefined || matchIds.length === 0) return
    await this.deletions.remember(matchIds.map((scheduleId) => ({ userId, scheduleId, isNote: false })))
    await this.tellCloud((userId) => this.deletions.send(userId))
  }

  dispose(): void {
    this.subscriptions.unsubscribe()
    this.stop()
    this.options.remoteService.dispose()
  }

  private get userId(): number | undefined {
    return this.options.currentUser.user.value?.userId
  }

  private takeUser(userId: number | undefined): void {
    const hasCome = this.owner.change(userId)
    // Notes that were written while nobody was logged in now belong to this user.
    if (hasCome) void this.options.notes.handOver(undefined, () => userId)
  }

  private async rememberDeletedNote({ userId, scheduleId }: WrittenNote): Promise<void> {
    if (userId === undefined || !(await this.isFollowed(scheduleId))) return
    await this.deletions.remember([{ userId, scheduleId, isNote: true }])
  }

  /** Sends a changed note to the cloud. The cloud keeps notes only for followed matches. */
  private tellOfNote({ userId, scheduleId }: WrittenNote): Promise<void> {
    const { notes, remoteService, sport } = this.options
    return this.tellCloud(async (present) => {
      // If another user has logged in, the note must not go to their cloud.
      if (userId !== present || !(await this.isFollowed(scheduleId))) return
      // Another browser tab may have changed the note again.
      const [note] = await notes.readStored(present, [scheduleId])
      if (!note) return this.deletions.send(present)
      const answer = await remoteService.updateFavoriteNote(note.text, scheduleId, sport.sportsType, present)
      // Even without an answer, the note may have reached the cloud.
      await notes.renew(note)
      isTaken(answer)
    })
  }

  private async isFollowed(matchId: number): Promise<boolean> {
    return (await this.options.dao.getMatchesByIds([matchId])).length > 0
  }

  /** Sends one change at a time, so that the last one wins. A change is dropped if its user has logged out. */
  private async tellCloud(send: (userId: number) => Promise<unknown>): Promise<void> {
    const { userId } = this
    if (userId === undefined) return
    try {
      await this.cloudTurns.run(async () => {
        if (userId === this.userId) await serverInTime(send(userId))
      })
    } catch {
      if (userId === this.userId && this.progress.value === 1) this.tryLater()
    }
  }

  private tryLater(): void {
    this.progress.next(0)
    const pauseMs = Math.min(firstPauseMs * 2 ** this.failures++, longestPauseMs)
    this.retry = setTimeout(() => void this.sync(), pauseMs)
  }

  private start(userId: number): Run {
    clearTimeout(this.retry)
    const abort = new AbortController()
    return { abort, failure: this.attempt(userId, abort.signal) }
  }

  private async attempt(userId: number, signal: AbortSignal): Promise<Failure | undefined> {
    const failure = await this.exchange(userId, signal).then(() => undefined, Failure.from)
    if (signal.aborted) return undefined
    this.run = undefined
    if (failure) this.tryLater()
    else this.failures = 0
    return failure
  }

  private stop(): void {
    clearTimeout(this.retry)
    this.failures = 0
    this.run?.abort.abort()
    this.run = undefined
    this.progress.next(0)
  }

  /** Runs the sync. It stops as soon as the user changes, because the data must not reach another user. */
  private async exchange(userId: number, signal: AbortSignal): Promise<void> {
    const { remoteService, sport, notes } = this.options
    const finished = async <T>(step: Promise<T>): Promise<T> => {
      const outcome = await step
      signal.throwIfAborted()
      return outcome
    }
    const answered = <T>(request: Promise<T>) => finished(serverInTime(request))
    const store = (write: () => Promise<void>) =>
      finished(
        this.storeTurns.run(async () => {
          signal.throwIfAborted()
          await write()
        }),
      )

    await answered(this.deletions.send(userId))
    const compared = await finished(this.favorites.getCompareItems(userId))
    this.progress.next(0.1)
    const request = { userId, sportsKind: sport.sportsType as number, idTimes: [...compared.idTimes] }
    const difference = dataOrThrow(await answered(remoteService.compareFavorites(request)))
    this.progress.next(0.2)
    await store(() => this.favorites.deleteFromLocal(difference.deleteItems))
    this.progress.next(0.3)

    const { downloadKeys, uploadScheduleIds } = difference
    for (const [index, key] of downloadKeys.entries()) {
      const { items } = dataOrThrow(
        await answered(remoteService.downloadFavorites(key, sport.sportsType, userId)),
      )
      await store(() => this.favorites.saveToLocal(userId, items, compared))
      this.progress.next(0.3 + (0.6 * (index + 1)) / downloadKeys.length)
    }

    if (uploadScheduleIds.length > 0) {
      const items = await finished(this.favorites.getUploadItems(userId, uploadScheduleIds))
      dataOrThrow(await answered(remoteService.uploadFavorites({ userId, items })))
    }
    notes.tellOfCloud()
    this.progress.next(1)
  }
}
