interface Wish {
  readonly isFollow: boolean
  readonly outcome: Promise<boolean>
}

/** What the user wants of each match. One thing at a time is done for a match, and no other match waits for it. */
export class FollowWishes {
  private readonly latest = new Map<number, Wish>()
  private readonly onChange: () => void
  private readonly onError: (error: unknown) => void

  constructor(onChange: () => void, onError: (error: unknown) => void) {
    this.onChange = onChange
    this.onError = onError
  }

  /** The followed matches as they will be when all wishes have come true. */
  applyTo(followedIds: readonly number[]): readonly number[] {
    const others = followedIds.filter((id) => !this.latest.has(id))
    return [...others, ...[...this.latest].flatMap(([id, { isFollow }]) => (isFollow ? id : []))]
  }

  /**
   * The last wish counts: one for the same joins it, and what it takes back is not begun any more. Gives false for what
   * was taken back or has failed.
   */
  carryOut(matchId: number, isFollow: boolean, job: () => Promise<boolean>): Promise<boolean> {
    const before = this.latest.get(matchId)
    if (before?.isFollow === isFollow) return before.outcome
    const isWanted = () => this.latest.get(matchId) === wish
    const run = async (): Promise<boolean> => {
      await before?.outcome
      if (!isWanted()) return false
      try {
        return await job()
      } catch (error) {
        if (isWanted()) this.onError(error)
        return false
      } finally {
        if (isWanted()) {
          this.latest.delete(matchId)
          this.onChange()
        }
      }
    }
    const wish: Wish = { isFollow, outcome: run() }
    this.latest.set(matchId, wish)
    this.onChange()
    return wish.outcome
  }
}
