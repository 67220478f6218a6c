import type { ScheduleFilterSelectedModel } from '#/match_score/live/schedule_filter.ts'

/** What the user has narrowed a list to. */
export interface MixtureFilterResultModel<F = ScheduleFilterSelectedModel> {
  /** The list that has it all: not always the one that was narrowed. */
  readonly scheduleListType: number
  readonly filter: F
}
