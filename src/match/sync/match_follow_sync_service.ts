import { timestampFromMs, timestampMs } from '@bufbuild/protobuf/wkt'
import { asyncScheduler, groupBy, mergeMap, Subscription, throttleTime } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { dataOrThrow, Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchAlerts } from '#/match/follow/match_alerts.ts'
import { SerialQueue } from '#/match/follow/serial_queue.ts'
import type { MatchNotes, WrittenNote } from '#/match/note/match_notes.ts'
import type { MatchFavorites_FavoriteItem } from '#/match/protos/match_favorites_pb.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import { type MatchDAO, type StoredMatch, unknownAuthor } from '#/match/store/match_store.ts'
import { CloudDeletions, isTaken } from '#/match/sync/cloud_deletions.ts'
import { FavoritesOwner } from '#/match/sync/favorites_owner.ts'
import { type Compared, type IdTimeItem, StoredFavorites } from '#/match/sync/stored_favorites.ts'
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
   * Call this before an unfollowed match is deleted from the phone. Otherwise the next sync would bring the match back
   * if the app ended in between.
   */
  rememberUnfollow(matchId: number): Promise<void>
  /**
   * `updateToCloud` and `deleteFromCloud` don't report failures. If the cloud misses a change, the next sync makes up
   * for it.
   */
  updateToCloud(matchIds: readonly number[]): Promise<void>
  /** Deletes all unfollowed matches that the cloud still has. */
  deleteFromCloud(): Promise<void>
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
  alerts: MatchAlerts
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
    const { dao, storage, ownerStorageKey, currentUser, notes } = options
    this.owner = new FavoritesOwner(storage, ownerStorageKey, options.timeService)
    this.favorites = new StoredFavorites({ ...options, owner: this.owner })
    this.deletions = new CloudDeletions({
      ...options,
      favorites: this.favorites,
      storeTurns: this.storeTurns,
      ask: (userId, request) => this.ask(userId, request),
    })
    void notes.handOver(unknownAuthor, this.owner.authorsOfOldNotes())
    this.takeUser(this.userId)
    this.subscriptions.add(
      laterUserIds(currentUser).subscribe((userId) => {
        this.takeUser(userId)
        this.stop()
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
    return this.tellCloud(async (userId) => isTaken(await this.upload(userId, matchIds)))
  }

  async rememberUnfollow(scheduleId: number): Promise<void> {
    const { userId } = this
    if (userId !== undefined)
      await this.options.dao.insertDeletionList([{ userId, scheduleId, isNote: false }])
  }

  deleteFromCloud(): Promise<void> {
    return this.tellCloud((userId) => this.deletions.send(userId))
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

  /** Sends a changed note to the cloud. The cloud keeps notes only for followed matches. */
  private tellOfNote({ userId, scheduleId }: WrittenNote): Promise<void> {
    const { notes, remoteService, sport } = this.options
    return this.tellCloud(async (present) => {
      const isFollowed = await this.isFollowed(scheduleId)
      // Another browser tab may have changed the note again.
      const [note] = await notes.readStored(present, [scheduleId])
      // If another user has logged in, the note must not go to their cloud.
      if (userId !== present || present !== this.userId || !isFollowed) return
      if (!note) return this.deletions.send(present)
      const answer = await remoteService.updateFavoriteNote(note.text, scheduleId, sport.sportsType, present)
      // Even without an answer, the note may have reached the cloud.
      await notes.renew(note)
      isTaken(answer)
    })
  }

  /**
   * An upload replaces the cloud's version of a match, with its note. So if the cloud has a later note than the phone, or
   * the phone has none or only an old one, it takes the cloud's version instead.
   */
  private async upload(userId: number, matchIds: readonly number[]): Promise<Result> {
    // Otherwise a note that was deleted here could come back.
    await serverInTime(this.deletions.send(userId))
    const compared = await this.favorites.getCompareItems(userId)
    const doubtful = matchIds.filter((id) => compared.matchIds.has(id) && !compared.laterNotedIds.has(id))
    const taken = doubtful.length > 0 ? await this.takeFromCloud(userId, doubtful, compared) : []
    const others = matchIds.filter((id) => !taken.includes(id))
    const items = await this.favorites.getUploadItems(userId, others)
    if (items.length === 0) return new Success()
    return this.ask(userId, () => this.options.remoteService.uploadFavorites({ userId, items }))
  }

  /** Replaces those of the matches of which the cloud has the better version. Returns their ids. */
  private async takeFromCloud(
    userId: number,
    matchIds: readonly number[],
    compared: Compared,
  ): Promise<number[]> {
    // With the oldest time, the cloud offers each match that it has, and only wants to get the others.
    const idTimes = compared.idTimes.map((item) =>
      matchIds.includes(item.scheduleId!) ? { ...item, updateTime: timestampFromMs(0) } : item,
    )
    const { downloadKeys, uploadScheduleIds, deleteItems } = await this.compare(userId, idTimes)
    const notes = await this.options.notes.readStored(userId, matchIds)
    const noteTimes = new Map(notes.map(({ scheduleId, updateTime }) => [scheduleId, updateTime?.getTime()]))
    const isBetter = ({ match, note, updateTime }: MatchFavorites_FavoriteItem) => {
      // Without a time, the phone has no note, or one from before the cloud deleted the match.
      const time = noteTimes.get(match!.scheduleId)
      return time === undefined || (note && updateTime && timestampMs(updateTime) > time)
    }
    const missing = new Set(matchIds)
    for (const id of uploadScheduleIds) missing.delete(id)
    for (const { scheduleId } of deleteItems) missing.delete(scheduleId)
    const taken: number[] = []
    for (const key of downloadKeys) {
      if (missing.size === 0) break
      const items = await this.download(userId, key)
      const wanted = items.filter((item) => missing.delete(item.match?.scheduleId ?? 0) && isBetter(item))
      await this.storeTurns.run(() => this.favorites.saveToLocal(userId, wanted, compared))
      taken.push(...wanted.map(({ match }) => match!.scheduleId))
    }
    if (taken.length > 0) this.options.notes.tellOfCloud()
    return taken
  }

  private async compare(userId: number, times: readonly IdTimeItem[]) {
    const { remoteService, sport } = this.options
    const request = { userId, sportsKind: sport.sportsType as number, idTimes: [...times] }
    return dataOrThrow(await this.ask(userId, () => remoteService.compareFavorites(request)))
  }

  private async download(userId: number, key: string) {
    const { remoteService, sport } = this.options
    const request = () => remoteService.downloadFavorites(key, sport.sportsType, userId)
    return dataOrThrow(await this.ask(userId, request)).items
  }

  /**
   * Sends a request to the user's cloud. Throws if the user has logged out meanwhile: the request would carry the login
   * of the next user, and the server would end that login.
   */
  private async ask<T>(userId: number, request: () => Promise<Result<T>>): Promise<Result<T>> {
    if (userId !== this.userId) throw new Failure()
    return serverInTime(request())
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
    const finished = async <T>(step: Promise<T>): Promise<T> => {
      const outcome = await step
      signal.throwIfAborted()
      return outcome
    }
    const store = <T>(write: () => Promise<T>) =>
      finished(
        this.storeTurns.run(async () => {
          signal.throwIfAborted()
          return write()
        }),
      )

    await finished(serverInTime(this.deletions.send(userId)))
    const compared = await finished(this.favorites.getCompareItems(userId))
    this.progress.next(0.1)
    const difference = await finished(this.compare(userId, compared.idTimes))
    this.progress.next(0.2)
    await store(() => this.favorites.deleteFromLocal(userId, difference.deleteItems))
    this.progress.next(0.3)

    const { downloadKeys } = difference
    const uploadIds = [...difference.uploadScheduleIds]
    for (const [index, key] of downloadKeys.entries()) {
      const items = await finished(this.download(userId, key))
      uploadIds.push(...(await store(() => this.favorites.saveToLocal(userId, items, compared))))
      this.progress.next(0.3 + (0.6 * (index + 1)) / downloadKeys.length)
    }

    if (uploadIds.length > 0) dataOrThrow(await finished(this.upload(userId, uploadIds)))
    this.options.notes.tellOfCloud()
    this.progress.next(1)
  }
}
