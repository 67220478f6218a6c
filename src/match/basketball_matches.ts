/*
 * Describes basketball to the code that all sports share: the keys of its services, and the
 * functions that convert or read its matches. `addSportServices` registers services under most of
 * these keys. It only asks for `dao`, `remote`, `live` and `pinsFollowed`, so these have to be
 * registered elsewhere, the first two without fail.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { BasketballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { BasketballMatchNotes } from '#/match/note/match_notes.ts'
import { BasketballLatestStates, BasketballLiveService } from '#/match/service/live_service_keys.ts'
import { BasketballMatchStickService } from '#/match/service/match_stick_service.ts'
import { IMatchBasketballRemoteService } from '#/match/service/schedule_remote_service.ts'
import { IBasketballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import type { SportMatches } from '#/match/sport_matches.ts'
import {
  toBasketballMatchModel,
  toBasketballScheduleModel,
  toDbBasketballMatch,
} from '#/match/store/basketball/stored_basketball_match.ts'
import { IBasketballDAO, type StoredBasketballMatch } from '#/match/store/match_store.ts'
import { basketballMatchOfFavorite } from '#/match/sync/basketball_favorite.ts'
import { IBasketballMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'

/**
 * `sportsType` and `storageName` become part of the storage keys, so changing either cuts users
 * off from their saved data.
 */
export const basketballMatches: SportMatches<BasketballScheduleModel, StoredBasketballMatch> = {
  sportsType: SportsType.basketball,
  storageName: 'Basketball',

  dao: IBasketballDAO,
  remote: IMatchBasketballRemoteService,
  live: BasketballLiveService,
  latestStates: BasketballLatestStates,
  follow: BasketballMatchFollowService,
  alerts: serviceKey('match.BasketballMatchAlerts'),
  sync: IBasketballMatchFollowSyncService,
  notes: BasketballMatchNotes,
  stick: BasketballMatchStickService,
  pinsFollowed: serviceKey('match.BasketballPinsFollowed'),
  selectedLeagues: IBasketballSelectedLeagueService,

  leagueForm: BasketballLeagueModel,
  toMatchModel: toBasketballMatchModel,
  toScheduleModel: toBasketballScheduleModel,
  toDbMatch: toDbBasketballMatch,
  // The stored number wins, and `||` lets an empty one count as missing: "周五301" in the store
  // stays, even if the new match has none. The result is a copy, and all other values come from
  // `match`.
  withStored: (match, stored) => ({ ...match, matchNo: stored.matchNo || match.matchNo }),

  fromFavorite: basketballMatchOfFavorite,
  // A missing line stays undefined and doesn't turn into 0, which is a line too.
  handicapOf: ({ letGoal }) => letGoal,
}
