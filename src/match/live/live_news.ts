import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import { Moment } from '#/framework/vq/moment.ts'

/** After so long without an answer, what happened meanwhile is no news. */
const pauseSeconds = 60
/** By then the changes have told all that a load brought before them. */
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
 * Decides which changes of a live list are news to the user. A full load may bring a goal before the changes do: then the
 * goal is news when the changes tell of it. The first changes after a pause also tell what happened during the pause, so
 * nothing is news until the rows have been loaded again.
 */
export class LiveNews<M extends IdModel, C extends IdModel, K> {
  private readonly options: LiveNewsOptions<M, C, K>
  /** The earlier versions of matches that were loaded again, with what the user has been told. */
  private readonly replaced = new Map<number, ReplacedMatch<M>>()
  private lastAnswer = new Moment()
  /** Rows that came before this time may have missed changes in a pause. */
  private unbrokenSince = this.lastAnswer

  constructor(options: LiveNewsOptions<M, C, K>) {
    this.options = options
  }

  /** Call this before new rows take the place of these, which came at `since`. */
  keepReplaced(rows: Iterable<ScheduleModel<M>>, since: Moment | undefined): void {
    if (this.lastAnswer.ageSeconds >= pauseSeconds || !this.isUnbroken(since)) return
    const at = new Moment()
    for (const { match } of rows) {
      // A match kept earlier has taken all changes since, so it still holds what the user has been told.
      this.replaced.set(match.id, { match: this.replaced.get(match.id)?.match ?? match, at })
    }
  }

  /** Call this for each answer with changes, before `of`. `freshListSince` is absent when the list is out of date. */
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

  /** What is news in a change that has just changed `changeTypes` in its row, which came at `rowSince`. */
  of(change: C, changeTypes: ReadonlySet<K>, rowSince: Moment | undefined): ReadonlySet<K> {
    const replaced = this.replaced.get(change.id)
    const news = replaced ? this.options.update(replaced.match, change) : changeTypes
    return this.isUnbroken(rowSince) ? news : new Set()
  }

  private isUnbroken(since: Moment | undefined): boolean {
    return since !== undefined && !since.isBefore(this.unbrokenSince)
  }
}
