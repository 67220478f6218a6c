import type { SportsType } from '#/core/type/sports_type.ts'

/** A match that experts have written about. A football match and a basketball match may have the same id. */
export interface PublishInfoModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly articleNum: number
}
