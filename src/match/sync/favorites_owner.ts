import type { ITimeService } from '#/core/contract/time_service.ts'
import { fields, integer, listOf, optional } from '#/core/json/read_json.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type StoredMatch, type StoredNote, unknownAuthor } from '#/match/store/match_store.ts'

interface Ownership {
  userId: number
  /**
   * When the previous user logged out, or 0 for the first user of this phone. Everything that was followed after this
   * time belongs to the user, even if nobody was logged in.
   */
  since: number
  /** When the user logged out. Absent while they are logged in. */
  leftAt?: number
  /**
   * Matches that came from the user's cloud. They also belong to the user, although they may have been followed before
   * `since`.
   */
  pulledMatchIds: number[]
  /** The same for notes. Only earlier versions filled this, when a note was stored without its author. */
  pulledNoteIds: number[]
}

function toOwnership(json: unknown): Ownership {
  const { userId, since, leftAt, pulledMatchIds, pulledNoteIds } = fields(json)
  return {
    userId: integer(userId),
    since: integer(since),
    leftAt: optional(integer)(leftAt),
    pulledMatchIds: listOf(integer)(pulledMatchIds),
    pulledNoteIds: listOf(integer)(pulledNoteIds),
  }
}

/**
 * Tells which of the followed matches on the phone belong to the user who is logged in. The phone keeps the matches of
 * everybody who has used it, and those of others must not reach this user's cloud.
 */
export class FavoritesOwner {
  private readonly storage: IStorage
  private readonly storageKey: string
  private readonly timeService: Pick<ITimeService, 'now'>
  private ownership: Ownership | undefined

  constructor(storage: IStorage, storageKey: string, timeService: Pick<ITimeService, 'now'>) {
    this.timeService = timeService
    this.storage = storage
    this.storageKey = storageKey
    const read = () => storage.get(storageKey, toOwnership)
    this.ownership = read()
    // The stored owner could not be read. So the next user who logs in may not be the first one, and the stored matches
    // may belong to somebody else.
    const isDamaged = !this.ownership && storage.has(storageKey)
    if (!storage.isRead || isDamaged)
      this.ownership = {
        userId: unknownAuthor,
        since: 0,
        leftAt: this.timeService.now().getTime(),
        pulledMatchIds: [],
        pulledNoteIds: [],
      }
    storage.onChangeElsewhere(storageKey, () => {
      this.ownership = read()
    })
  }

  /**
   * Call this with the user at the start of the app, with each user who logs in, and with `undefined` after a logout.
   * Returns whether a user has logged in who wasn't logged in before.
   */
  change(userId: number | undefined): boolean {
    const last = this.ownership
    if (userId === undefined) {
      if (last && last.leftAt === undefined) this.write({ ...last, leftAt: this.timeService.now().getTime() })
      return false
    }
    if (last?.userId === userId) {
      if (last.leftAt === undefined) return false
      this.write({ ...last, leftAt: undefined })
    } else {
      const since = last ? (last.leftAt ?? this.timeService.now().getTime()) : 0
      this.write({ userId, since, pulledMatchIds: [], pulledNoteIds: [] })
    }
    return true
  }

  ownsMatch({ id, updateTime }: StoredMatch): boolean {
    return owns(this.ownership, updateTime, id, 'pulledMatchIds')
  }

  /**
   * Returns a function that finds the author of a note that was stored without one. It uses what is known now. Later
   * calls of `change` don't affect it.
   */
  authorsOfOldNotes(): (note: StoredNote) => number | undefined {
    const { ownership } = this
    return ({ scheduleId, updateTime }) => {
      if (!ownership || (updateTime?.getTime() ?? 0) >= (ownership.leftAt ?? Infinity)) return undefined
      return owns(ownership, updateTime, scheduleId, 'pulledNoteIds') ? ownership.userId : unknownAuthor
    }
  }

  /**
   * Remembers that these matches came from the cloud of `userId`. Does nothing if another user has logged in meanwhile.
   */
  takePulled(userId: number, matchIds: readonly number[]): void {
    const { ownership } = this
    if (!ownership?.since || ownership.userId !== userId) return
    this.write({ ...ownership, pulledMatchIds: [...new Set([...ownership.pulledMatchIds, ...matchIds])] })
  }

  private write(ownership: Ownership): void {
    this.ownership = ownership
    this.storage.put(this.storageKey, ownership)
  }
}

function owns(
  ownership: Ownership | undefined,
  updateTime: Date | undefined,
  matchId: number,
  pulled: 'pulledMatchIds' | 'pulledNoteIds',
): boolean {
  if (!ownership?.since) return true
  return (updateTime?.getTime() ?? 0) >= ownership.since || ownership[pulled].includes(matchId)
}
