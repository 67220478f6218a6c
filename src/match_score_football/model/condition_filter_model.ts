/** Conditions of one kind, of which a match meets one at most. */
export interface ConditionFilterRowModel {
  readonly title: string
  readonly options: readonly ConditionFilterOptionModel[]
}

interface ConditionFilterOptionModel {
  readonly title: string
  /** The matches that meet it. */
  readonly scheduleIds: readonly number[]
}
