import type { IStorage } from '#/framework/vq/storage.ts'
import type { StoredMatch, StoredNote } from '#/match/store/match_store.ts'

interface Ownership {
  userId: number
  /** When the user before him left; 0 for the first one. What was written later, also by nobody, is his. */
  since: number
  /** When he logged out; absent while he is logged in. */
  leftAt?: number
  /** What came from his cloud keeps the time at which it was written there. */
  pulledMatchIds: number[]
  pulledNoteIds: number[]
}

/**
 * The phone keeps the matches and notes of everybody who has used it. This tells which of them belong to the user who
 * is logged in: the others must not reach his cloud.
 */
export class FavoritesOwner {
  private readonly storage: IStorage
  private readonly storageKey: string
  private ownership: Ownership | undefined

  constructor(storage: IStorage, storageKey: string) {
    this.storage = storage
    this.storageKey = storageKey
    this.ownership = storage.get(storageKey, (json) => json as Ownership)
  }

  /** Who is logged in or was last. */
  get userId(): number | undefined {
    return this.ownership?.userId
  }

  /** Called with the user at the start, with every other one who logs in and with nobody when he logs out. */
  change(userId: number | undefined): void {
    const last = this.ownership
    if (userId === undefined) {
      if (last && last.leftAt === undefined) this.write({ ...last, leftAt: Date.now() })
    } else if (last?.userId === userId) {
      if (last.leftAt !== undefined) this.write({ ...last, leftAt: undefined })
    } else {
      const since = last ? (last.leftAt ?? Date.now()) : 0
      this.write({ userId, since, pulledMatchIds: [], pulledNoteIds: [] })
    }
  }

  ownsMatch({ id, updateTime }: StoredMatch): boolean {
    return this.owns(updateTime, id, 'pulledMatchIds')
  }

  ownsNote({ scheduleId, updateTime }: StoredNote): boolean {
    return this.owns(updateTime, scheduleId, 'pulledNoteIds')
  }

  /** Does nothing once another user than `userId` has logged in. */
  takePulled(userId: number | undefined, matchIds: readonly number[], noteIds: readonly number[]): void {
    const { ownership } = this
    if (!ownership?.since || ownership.userId !== userId) return
    this.write({
      ...ownership,
      pulledMatchIds: [...new Set([...ownership.pulledMatchIds, ...matchIds])],
      pulledNoteIds: [...new Set([...ownership.pulledNoteIds, ...noteIds])],
    })
  }

  private owns(
    updateTime: Date | undefined,
    matchId: number,
    pulled: 'pulledMatchIds' | 'pulledNoteIds',
  ): boolean {
    const { ownership } = this
    if (!ownership?.since) return true
    return (updateTime?.getTime() ?? 0) >= ownership.since || ownership[pulled].includes(matchId)
  }

  private write(ownership: Ownership): void {
    this.ownership = ownership
    this.storage.put(this.storageKey, ownership)
  }
}
