import type { SportsType } from '#/core/type/sports_type.ts'

/** A match that experts have written about. Matches of both sports may share an id. */
export interface PublishInfoModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly articleNum: number
}
