interface Wish {
  readonly isFollow: boolean
  readonly outcome: Promise<boolean>
}

/**
 * Carries out what the user wants for each match: to follow it or to unfollow it. The jobs of one match run one after
 * another. Different matches don't wait for each other.
 */
export class FollowWishes {
  private readonly latest = new Map<number, Wish>()
  private readonly onChange: () => void
  private readonly onError: (error: unknown) => void

  constructor(onChange: () => void, onError: (error: unknown) => void) {
    this.onChange = onChange
    this.onError = onError
  }

  /** The followed matches as they will be once all running jobs have succeeded. */
  applyTo(followedIds: readonly number[]): readonly number[] {
    const others = followedIds.filter((id) => !this.latest.has(id))
    return [...others, ...[...this.latest].flatMap(([id, { isFollow }]) => (isFollow ? id : []))]
  }

  /** Whether this is what the user wants for the match now, and it is still being carried out. */
  isLatest(matchId: number, isFollow: boolean): boolean {
    return this.latest.get(matchId)?.isFollow === isFollow
  }

  /**
   * Only the latest wish for a match counts. If it equals the wish before, it shares the outcome of that one. If it is
   * the opposite, the earlier job is skipped unless it has already begun. Returns false if the job was skipped or has
   * failed.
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
