import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import { Moment } from '#/framework/vq/moment.ts'

/** After a silence of this length, what has happened during it is no news. */
const pauseSeconds = 60
/** How long the replaced matches are kept. In this time, the changes repeat everything that the new rows have brought. */
const keepReplacedSeconds = 11

interface LiveNewsOptions<M, C, K> {
  /** Writes the change into the match and tells what is different now. */
  update(match: M, change: C): ReadonlySet<K>
}

interface ReplacedMatch<M> {
  readonly match: M
  readonly at: Moment
}

/**
 * Decides which changes of a live list are news to the user.
 *
 * A full load may bring a goal before the changes do. Then the goal is news when the changes repeat it.
 *
 * After a pause, the first changes also tell what happened during the pause. So nothing is news until the rows have
 * been loaded again.
 */
export class LiveNews<M extends IdModel, C extends IdModel, K> {
  private readonly options: LiveNewsOptions<M, C, K>
  /** The matches of rows that a load has replaced. They hold what the user has been told. */
  private readonly replaced = new Map<number, ReplacedMatch<M>>()
  private lastAnswer = new Moment()
  /** Rows that were loaded before this time may have missed changes during a pause. */
  private unbrokenSince = this.lastAnswer

  constructor(options: LiveNewsOptions<M, C, K>) {
    this.options = options
  }

  /** Call this before other rows replace these, which were loaded at `since`. */
  keepReplaced(rows: Iterable<ScheduleModel<M>>, since: Moment | undefined): void {
    if (this.lastAnswer.ageSeconds >= pauseSeconds || !this.isUnbroken(since)) return
    const at = new Moment()
    for (const { match } of rows) {
      // If an earlier object of the match is kept, it stays. It has taken all changes since, so it holds what the user
      // has been told.
      this.replaced.set(match.id, { match: this.replaced.get(match.id)?.match ?? match, at })
    }
  }

  /**
   * Call this for each answer with changes, before `of`. `freshListSince` is when the list was loaded, if it is up to
   * date.
   */
  noteAnswer(freshListSince: Moment | undefined): void {
    const isAfterPause = this.lastAnswer.ageSeconds >= pauseSeconds
    this.lastAnswer = new Moment()
    if (isAfterPause) {
      this.replaced.clear()
      // A fresh list was loaded after the pause, so its rows have missed nothing.
      this.unbrokenSince = freshListSince ?? this.lastAnswer
    }
    for (const [id, { at }] of this.replaced) {
      if (at.ageSeconds >= keepReplacedSeconds) this.replaced.delete(id)
    }
  }

  /**
   * What is news in this change. `changeTypes` is what it has just changed in the match of its row, which was loaded at
   * `rowSince`.
   */
  of(match: M, change: C, changeTypes: ReadonlySet<K>, rowSince: Moment | undefined): ReadonlySet<K> {
    const replaced = this.replaced.get(change.id)
    // The list and the followed matches can share one object. If only one of them replaces it, it still is in the row of
    // the other one and has the change already.
    const isReplaced = replaced !== undefined && replaced.match !== match
    const news = isReplaced ? this.options.update(replaced.match, change) : changeTypes
    return this.isUnbroken(rowSince) ? news : new Set()
  }

  private isUnbroken(since: Moment | undefined): boolean {
    return since !== undefined && !since.isBefore(this.unbrokenSince)
  }
}
