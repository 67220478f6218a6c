import type { Moment } from '#/framework/vq/moment.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import type { OddsSource } from '#/match_score/odds/odds_service.ts'
import type { LiveSettingModel } from '#/match_score/setting/live_setting_service.ts'

/**
 * What the row of a match shows besides the match itself. In a live list this stays the same object until a value
 * changes.
 */
export interface MatchRow {
  readonly setting: LiveSettingModel
  /** Whether the servers allow odds in the lists. */
  readonly isShowOdds: boolean
  /** Whether the star is filled. */
  readonly isFollowed: boolean
  /**
   * Whether the row shows what followed matches have below them. After a tap on the star this changes later than
   * `isFollowed`, together with the order of the list.
   */
  readonly isExpanded?: boolean
  readonly isSticked?: boolean
  readonly note?: NoteModel
  /** The number of articles that experts have written about the match. */
  readonly articleNum?: number
  /**
   * When the match last changed. The match is changed in place, so this value shows the row that it must be drawn
   * again.
   */
  readonly changedAt?: Moment
  /** What has just changed in the match, if the row highlights it. */
  readonly changeTypes?: ReadonlySet<string>
  readonly oddsSource?: OddsSource
  readonly odds?: ScheduleOddsModel
  /**
   * Whether a horizontal row has a line for odds. A row on screen keeps this when odds come late or turn out to be
   * missing, so that nothing moves under the user's finger. By default there is a line if there are odds.
   */
  readonly hasOddsLine?: boolean
  /** The odds are still loading. */
  readonly isAwaitingOdds?: boolean
  /** The odds before the latest change. */
  readonly oldOdds?: ScheduleOddsModel
  /** Values that only one sport shows. That sport declares them in its own type of row. */
  readonly extra?: unknown
}

/** The kinds of changes that a sport's rows can highlight. */
export type ChangeTypeOf<Row extends MatchRow> =
  NonNullable<Row['changeTypes']> extends ReadonlySet<infer Type extends string> ? Type : never

export interface MatchRowActions<S> {
  onItemTap(schedule: S): void
  /**
   * Called after a tap on the star. `isWanted` means that the user wants to follow the match. Without this function
   * there is no star.
   */
  onSelectTap?(schedule: S, isWanted: boolean): unknown
  /** Called after a tap on the tag for articles. Without this function there is no tag. */
  onArticlesTap?(schedule: S): void
  /** Called after every change of the note. Without this function the note is read-only. */
  onNoteChanged?(note: NoteModel): void
}

/** The props of each sport's component for a row, in every list. */
export interface MatchRowProps<S, Row extends MatchRow = MatchRow> {
  schedule: S
  row: Row
  actions: MatchRowActions<S>
  /** Shows the date before the time if the match is not today. */
  isShowDate?: boolean
  /**
   * Whether there is a line for the note. By default there is one if the user's settings want it and the match is
   * followed or has a note.
   */
  isShowNote?: boolean
  /** Explains how the score came about even where the live lists don't. */
  isShowExplain?: boolean
  /** The match is not kept up to date, so its minute must not run. */
  isStill?: boolean
  /**
   * The match can't be followed, so there is no star. If the teams stand one above the other, the place of the star
   * stays empty.
   */
  isHideSelect?: boolean
}

/** The values of a row that decide how much is shown below the match. */
export type ShownBelow<Row extends MatchRow = MatchRow> = Pick<Row, 'isExpanded' | 'extra'> &
  Pick<MatchRowProps<unknown>, 'isShowExplain'>
