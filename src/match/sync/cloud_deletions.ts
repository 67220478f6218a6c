import { isRefusal } from '#/core/http/to_result.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import type { SerialQueue } from '#/match/follow/serial_queue.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import type { MatchDAO, StoredDeletion, StoredMatch } from '#/match/store/match_store.ts'
import type { StoredFavorites } from '#/match/sync/stored_favorites.ts'

interface CloudDeletionsOptions<M extends StoredMatch> {
  dao: MatchDAO<M>
  favorites: StoredFavorites<M>
  notes: MatchNotes
  remoteService: IMatchRemoteService
  storeTurns: SerialQueue
  sport: { readonly sportsType: SportsType }
  /** Sends a request for this user. Throws if the user has logged out meanwhile. */
  ask: (userId: number, request: () => Promise<Result>) => Promise<Result>
}

/**
 * Tells the cloud which matches and notes users have deleted. The phone remembers them until then. Otherwise the next
 * sync would bring them back.
 */
export class CloudDeletions<M extends StoredMatch> {
  private readonly options: CloudDeletionsOptions<M>

  constructor(options: CloudDeletionsOptions<M>) {
    this.options = options
  }

  /**
   * Sends the user's deletions to the cloud, except for matches that are followed again and notes that were written
   * again. Throws like `isTaken` and `ask`.
   */
  async send(userId: number): Promise<void> {
    const { dao, favorites, notes, remoteService, storeTurns, sport, ask } = this.options
    const deletions = await dao.getDeletions(userId)
    if (deletions.length === 0) return
    const ids = idsOf(deletions)
    // An unfollow is stored just before its match is deleted. So wait until that has happened too.
    const followed = await storeTurns.run(() => favorites.getFollowedIds(ids))
    const noted = idsOf(await notes.readStored(userId, ids))
    const isBack = ({ scheduleId, isNote }: StoredDeletion) =>
      (isNote ? noted : followed).includes(scheduleId)

    const done = deletions.filter(isBack)
    const due = deletions.filter((deletion) => !isBack(deletion))
    for (const note of due.filter(({ isNote }) => isNote)) {
      const request = () => remoteService.updateFavoriteNote('', note.scheduleId, sport.sportsType, userId)
      if (isTaken(await ask(userId, request))) done.push(note)
    }
    const matches = due.filter(({ isNote }) => !isNote)
    if (matches.length > 0) {
      const request = () => remoteService.deleteFavorites(idsOf(matches), sport.sportsType, userId)
      if (isTaken(await ask(userId, request))) done.push(...matches)
    }
    await dao.deleteDeletionList(done.flatMap(({ id }) => id ?? []))
  }
}

const idsOf = (items: readonly { scheduleId: number }[]) => [
  ...new Set(items.map(({ scheduleId }) => scheduleId)),
]

/**
 * Whether the cloud has accepted a request. Throws if the cloud can't be reached, so that the caller stops and tries
 * again later. A refusal only returns false: the cloud would refuse the same request again, and must still get all
 * other changes.
 */
export function isTaken(result: Result): boolean {
  if (!(result instanceof Failure)) return true
  if (!isRefusal(result)) throw result
  return false
}
