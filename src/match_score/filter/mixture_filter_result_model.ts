import type { ScheduleFilterSelectedModel } from '#/match_score/live/schedule_filter.ts'

/** The filter that the user has chosen for a list. */
export interface MixtureFilterResultModel<F = ScheduleFilterSelectedModel> {
  /**
   * The type of the list that has all chosen matches. It may be another list than the one that the user was filtering.
   */
  readonly scheduleListType: number
  readonly filter: F
}
