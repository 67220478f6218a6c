import type { Moment } from '#/framework/vq/moment.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import type { OddsSource } from '#/match_score/odds/odds_service.ts'
import type { LiveSettingModel } from '#/match_score/setting/live_setting_service.ts'

/** What the row of a match shows beside the match itself. In a live list it is the same object until a value changes. */
export interface MatchRow {
  readonly setting: LiveSettingModel
  /** The servers allow odds in the lists. */
  readonly isShowOdds: boolean
  /** Its star is filled. */
  readonly isFollowed: boolean
  readonly isSticked?: boolean
  readonly note?: NoteModel
  /** How many articles experts have written about it. */
  readonly articleNum?: number
  /** When the match has last changed in place. */
  readonly changedAt?: Moment
  /** What has just changed, if the row marks that. */
  readonly changeTypes?: ReadonlySet<string>
  readonly oddsSource?: OddsSource
  readonly odds?: ScheduleOddsModel
  /** They are on their way: their place is kept, so that no row grows under a finger. */
  readonly isAwaitingOdds?: boolean
  /** Before the change that has just come. */
  readonly oldOdds?: ScheduleOddsModel
  /** What one sport alone shows, which says so in its own kind of row. */
  readonly extra?: unknown
}

/** The kinds of changes that a sport's rows can mark. */
export type ChangeTypeOf<Row extends MatchRow> =
  NonNullable<Row['changeTypes']> extends ReadonlySet<infer Type extends string> ? Type : never

export interface MatchRowActions<S> {
  onItemTap(schedule: S): void
  /** The star, which the user wants lit or not; without this there is none. */
  onSelectTap?(schedule: S, isWanted: boolean): unknown
  /** The articles about the match; without it nothing tells of them. */
  onArticlesTap?(schedule: S): void
  /** Hears of every change of the text; without it a note can only be read. */
  onNoteChanged?(note: NoteModel): void
}

/** What each sport's component for a row is given, in every list. */
export interface MatchRowProps<S, Row extends MatchRow = MatchRow> {
  schedule: S
  row: Row
  actions: MatchRowActions<S>
  /** A match of another day has its date before the time. */
  isShowDate?: boolean
  /** Also without a note and a star there is a line for the note. */
  isShowNote?: boolean
  /** How the score came about, also where the live lists don't tell it. */
  isShowExplain?: boolean
  /** Nobody keeps the match up to date: its minute doesn't run. */
  isStill?: boolean
  /** The match can't be followed. Where the teams stand one above the other, the place of the star stays empty. */
  isHideSelect?: boolean
}

/** What of a row decides how much stands below the match. */
export type ShownBelow<Row extends MatchRow = MatchRow> = Pick<Row, 'isFollowed' | 'extra'> &
  Pick<MatchRowProps<unknown>, 'isShowExplain'>
