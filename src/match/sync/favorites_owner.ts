import type { ITimeService } from '#/core/contract/time_service.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type StoredMatch, type StoredNote, unknownAuthor } from '#/match/store/match_store.ts'

interface Ownership {
  userId: number
  /** When the user before him left; 0 for the first one. What was followed later, also by nobody, is his. */
  since: number
  /** When he logged out; absent while he is logged in. */
  leftAt?: number
  /** What came from his cloud keeps the time at which it was followed there. */
  pulledMatchIds: number[]
  /** Of the time when notes didn't name their author. */
  pulledNoteIds: number[]
}

/**
 * The phone keeps the matches of everybody who has used it. This tells which of them belong to the user who is logged
 * in: the others must not reach his cloud.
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
    const read = () => storage.get(storageKey, (json) => json as Ownership)
    this.ownership = read()
    // Whoever logs in then isn't the phone's first user: what it has may be somebody else's.
    if (!storage.isRead)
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
   * Called with the user at the start, with every other one who logs in and with nobody when he logs out. Tells whether
   * somebody has come who wasn't there before.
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

  /** Tells who has written the notes that don't tell it themselves, whatever `change` hears later. */
  authorsOfOldNotes(): (note: StoredNote) => number | undefined {
    const { ownership } = this
    return ({ scheduleId, updateTime }) => {
      if (!ownership || (updateTime?.getTime() ?? 0) >= (ownership.leftAt ?? Infinity)) return undefined
      return owns(ownership, updateTime, scheduleId, 'pulledNoteIds') ? ownership.userId : unknownAuthor
    }
  }

  /** Does nothing once another user than `userId` has logged in. */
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
