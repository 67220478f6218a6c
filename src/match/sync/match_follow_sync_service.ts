import { distinctUntilChanged, map, skip, startWith } from 'rxjs'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { SerialQueue } from '#/match/follow/serial_queue.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import { FavoritesOwner } from '#/match/sync/favorites_owner.ts'
import { StoredFavorites } from '#/match/sync/stored_favorites.ts'

/** Keeps one sport's followed matches on the phone and the user's favourites in the cloud in step. */
export interface IMatchFollowSyncService extends IDispose {
  /** From 0 to 1. Stays 1 after a run, and there is no second one for the same user until the next start. */
  readonly progress: SeededSubject<number>
  /** Whatever writes to the sport's match store takes its turn here. */
  readonly storeTurns: SerialQueue
  /** Never throws. */
  sync(onError?: (failure: Failure) => void): Promise<void>
  /** Nobody hears whether these three have succeeded. */
  updateToCloud(matchIds: readonly number[]): Promise<void>
  deleteFromCloud(matchIds: readonly number[]): Promise<void>
  /** Without a text the note is deleted. */
  updateNoteToCloud(note: string, matchId: number): Promise<void>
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
  remoteService: IMatchRemoteService
  currentUser: ICurrentUserService
  storage: IStorage
  ownerStorageKey: string
}

export class MatchFollowSyncService<M extends StoredMatch> implements IMatchFollowSyncService {
  readonly progress = new ValueSubject(0)
  readonly storeTurns = new SerialQueue()
  private readonly cloudTurns = new SerialQueue()
  private readonly options: MatchFollowSyncServiceOptions<M>
  private readonly favorites: StoredFavorites<M>
  private readonly subscription
  private run: AbortController | undefined

  constructor(options: MatchFollowSyncServiceOptions<M>) {
    this.options = options
    const { dao, sport, storage, ownerStorageKey, currentUser } = options
    const owner = new FavoritesOwner(storage, ownerStorageKey)
    this.favorites = new StoredFavorites(dao, sport, owner)
    owner.change(this.userId)
    this.subscription = currentUser.user
      .pipe(
        map((user) => user?.userId),
        startWith(this.userId),
        distinctUntilChanged(),
        skip(1),
      )
      .subscribe((userId) => {
        owner.change(userId)
        this.stop()
      })
  }

  async sync(onError?: (failure: Failure) => void): Promise<void> {
    const { userId } = this
    if (userId === undefined || this.run || this.progress.value > 0) return
    const run = new AbortController()
    this.run = run
    try {
      await this.exchange(userId, run.signal)
    } catch (error) {
      if (run.signal.aborted) return
      this.progress.next(0)
      onError?.(Failure.from(error))
    } finally {
      if (this.run === run) this.run = undefined
    }
  }

  updateToCloud(matchIds: readonly number[]): Promise<void> {
    return this.tellCloud(async (userId) => {
      const items = await this.favorites.getUploadItems(matchIds)
      if (items.length === 0 || userId !== this.userId) return
      await this.options.remoteService.uploadFavorites({ userId, items })
    })
  }

  async deleteFromCloud(matchIds: readonly number[]): Promise<void> {
    const { remoteService, sport } = this.options
    if (matchIds.length === 0) return
    await this.tellCloud((userId) => remoteService.deleteFavorites(matchIds, sport.sportsType, userId))
  }

  updateNoteToCloud(note: string, matchId: number): Promise<void> {
    const { remoteService, sport } = this.options
    return this.tellCloud((userId) =>
      remoteService.updateFavoriteNote(note, matchId, sport.sportsType, userId),
    )
  }

  dispose(): void {
    this.subscription.unsubscribe()
    this.stop()
    this.options.remoteService.dispose()
  }

  private get userId(): number | undefined {
    return this.options.currentUser.user.value?.userId
  }

  /** One change at a time, so that the last one counts; none once its user has left. */
  private async tellCloud(send: (userId: number) => Promise<unknown>): Promise<void> {
    const { userId } = this
    if (userId === undefined) return
    await this.cloudTurns.run(async () => {
      if (userId === this.userId) await send(userId)
    })
  }

  private stop(): void {
    this.run?.abort()
    this.run = undefined
    this.progress.next(0)
  }

  /** Stops as soon as another user has logged in: the rest is not for him. */
  private async exchange(userId: number, signal: AbortSignal): Promise<void> {
    const { remoteService, sport } = this.options
    const finished = async <T>(step: Promise<T>): Promise<T> => {
      const outcome = await step
      signal.throwIfAborted()
      return outcome
    }
    const store = (write: () => Promise<void>) =>
      finished(
        this.storeTurns.run(async () => {
          signal.throwIfAborted()
          await write()
        }),
      )

    const idTimes = await finished(this.favorites.getCompareItems())
    this.progress.next(0.1)
    const request = { userId, sportsKind: sport.sportsType as number, idTimes }
    const difference = dataOrThrow(await finished(remoteService.compareFavorites(request)))
    this.progress.next(0.2)
    await store(() => this.favorites.deleteFromLocal(difference.deleteItems))
    this.progress.next(0.3)

    const comparedIds = new Set(idTimes.flatMap(({ scheduleId }) => scheduleId ?? []))
    const { downloadKeys, uploadScheduleIds } = difference
    for (const [index, key] of downloadKeys.entries()) {
      const { items } = dataOrThrow(
        await finished(remoteService.downloadFavorites(key, sport.sportsType, userId)),
      )
      await store(() => this.favorites.saveToLocal(items, comparedIds))
      this.progress.next(0.3 + (0.6 * (index + 1)) / downloadKeys.length)
    }

    if (uploadScheduleIds.length > 0) {
      const items = await finished(this.favorites.getUploadItems(uploadScheduleIds))
      dataOrThrow(await finished(remoteService.uploadFavorites({ userId, items })))
    }
    this.progress.next(1)
  }
}
