/** Conditions that exclude each other: a match meets at most one of them. */
export interface ConditionFilterRowModel {
  readonly title: string
  readonly options: readonly ConditionFilterOptionModel[]
}

interface ConditionFilterOptionModel {
  readonly title: string
  /** The matches that meet this condition. */
  readonly scheduleIds: readonly number[]
}
