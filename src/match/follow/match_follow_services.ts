import { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import type { StoredForm } from '#/match/follow/sport_match_follow_service.ts'
import type { BasketballMatchModel, BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { FootballMatchModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import {
  toBasketballMatchModel,
  toBasketballScheduleModel,
  toDbBasketballMatch,
} from '#/match/store/basketball/stored_basketball_match.ts'
import {
  toDbCountry,
  toDbFootballMatch,
  toFootballMatchModel,
  toFootballScheduleModel,
} from '#/match/store/football/stored_football_match.ts'
import type { IFootballDAO, StoredBasketballMatch, StoredFootballMatch } from '#/match/store/match_store.ts'

export type FootballMatchFollowService = MatchFollowService<FootballMatchModel, FootballScheduleModel>
export const FootballMatchFollowService = serviceKey<FootballMatchFollowService>(
  'match.FootballMatchFollowService',
)
export type BasketballMatchFollowService = MatchFollowService<BasketballMatchModel, BasketballScheduleModel>
export const BasketballMatchFollowService = serviceKey<BasketballMatchFollowService>(
  'match.BasketballMatchFollowService',
)

export const storedFootball = (
  dao: IFootballDAO,
): StoredForm<FootballMatchModel, FootballScheduleModel, StoredFootballMatch> => ({
  sport: SportsType.football,
  toMatchModel: toFootballMatchModel,
  toScheduleModel: toFootballScheduleModel,
  toDbMatch: toDbFootballMatch,
  withStored: (match, stored) => ({
    ...match,
    matchNo: stored.matchNo || match.matchNo,
    isJcSinglePass: stored.isJcSinglePass || match.isJcSinglePass,
    isRqSinglePass: stored.isRqSinglePass || match.isRqSinglePass,
  }),
  saveMore: (schedules) =>
    dao.insertCountryList(schedules.flatMap(({ country }) => (country ? [toDbCountry(country)] : []))),
})

export const storedBasketball: StoredForm<
  BasketballMatchModel,
  BasketballScheduleModel,
  StoredBasketballMatch
> = {
  sport: SportsType.basketball,
  toMatchModel: toBasketballMatchModel,
  toScheduleModel: toBasketballScheduleModel,
  toDbMatch: toDbBasketballMatch,
  withStored: (match, stored) => ({ ...match, matchNo: stored.matchNo || match.matchNo }),
}
