/*
 * Declares the keys under which the live services and latest states of football and basketball are
 * found in the object container. Each key carries the full generic type, so a lookup needs no
 * cast. Nothing is created here, and a key can be imported without loading the service code,
 * because the service types are type-only imports.
 */
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { LatestStates } from '#/match/live/latest_states.ts'
import type { LiveService } from '#/match/live/live_service.ts'
import type {
  BasketballMatchChangeModel,
  BasketballMatchModel,
  BasketballScheduleModel,
} from '#/match/model/basketball_match_model.ts'
import type {
  FootballMatchChangeModel,
  FootballMatchModel,
  FootballScheduleModel,
} from '#/match/model/football_match_model.ts'
import type { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import type { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'

/** The live lists are registered by the score areas. Followed matches also work without them. */
export type FootballLiveService = LiveService<
  FootballMatchModel,
  FootballScheduleModel,
  FootballMatchChangeModel,
  string,
  FootballScheduleListType
>
/**
 * Shares its name with the type above. TypeScript keeps types and values apart, so one import
 * serves both as the annotation and as the key for the lookup.
 */
export const FootballLiveService = serviceKey<FootballLiveService>('match.FootballLiveService')

export type BasketballLiveService = LiveService<
  BasketballMatchModel,
  BasketballScheduleModel,
  BasketballMatchChangeModel,
  string,
  BasketballScheduleListType
>
export const BasketballLiveService = serviceKey<BasketballLiveService>('match.BasketballLiveService')

/** Also registered by the score areas. */
export const FootballLatestStates = serviceKey<LatestStates<FootballScheduleModel>>(
  'match.FootballLatestStates',
)
/**
 * Differs from the football key in both its text and its schedule type; the two must be changed
 * together, or a lookup would promise the wrong schedules.
 */
export const BasketballLatestStates = serviceKey<LatestStates<BasketballScheduleModel>>(
  'match.BasketballLatestStates',
)
