/** A stage of a cup. */
export interface CupGroupModel {
  readonly id: number
  readonly name: string
  readonly isSelected: boolean
}

export interface CupTableModel<Team> {
  /** Absent where the cup has just one. */
  readonly name?: string
  readonly teamPoints: readonly Team[]
}

export interface ScheduleGroupModel<Match> {
  readonly name?: string
  readonly matches: readonly Match[]
}

/** What one stage of a cup shows, and the stages to choose from. */
export interface CupContentModel<Team, Match> {
  readonly cupGroups: readonly CupGroupModel[]
  readonly rankGroups: readonly CupTableModel<Team>[]
  readonly scheduleGroups: readonly ScheduleGroupModel<Match>[]
  /** HTML. */
  readonly rule?: string
}
