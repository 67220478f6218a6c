/** A stage of a cup, such as the groups or the final. */
export interface CupGroupModel {
  readonly id: number
  readonly name: string
  readonly isSelected: boolean
}

export interface CupTableModel<Team> {
  /** The name of the group. Absent if the cup has just one table. */
  readonly name?: string
  readonly teamPoints: readonly Team[]
}

export interface ScheduleGroupModel<Match> {
  readonly name?: string
  readonly matches: readonly Match[]
}

/** The content of one stage of a cup, with the list of all stages. */
export interface CupContentModel<Team, Match> {
  readonly cupGroups: readonly CupGroupModel[]
  readonly rankGroups: readonly CupTableModel<Team>[]
  readonly scheduleGroups: readonly ScheduleGroupModel<Match>[]
  /** The rules of the cup, as HTML. */
  readonly rule?: string
}
