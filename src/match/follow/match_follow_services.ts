/*
 * Gives each sport its own name for the shared follow service, as a type for annotations and as a
 * key for the object container. Type and key carry the same identifier, so one import serves both
 * uses. The ids of followed teams get a key too, typed as a plain record id service.
 */
import type { RecordIdsService } from '#/core/service/record_ids_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import type { BasketballMatchModel, BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { FootballMatchModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'

export type FootballMatchFollowService = MatchFollowService<FootballMatchModel, FootballScheduleModel>
export const FootballMatchFollowService = serviceKey<FootballMatchFollowService>(
  'match.FootballMatchFollowService',
)
export type BasketballMatchFollowService = MatchFollowService<BasketballMatchModel, BasketballScheduleModel>
export const BasketballMatchFollowService = serviceKey<BasketballMatchFollowService>(
  'match.BasketballMatchFollowService',
)

/** The ids of the football teams that the user follows. */
export const IFootballTeamFollowService = serviceKey<RecordIdsService>('match.IFootballTeamFollowService')
