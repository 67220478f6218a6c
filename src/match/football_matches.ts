/*
 * Bundles what code for either sport needs to work with football: the keys of its services, the
 * converters between server, store and model forms, and a few rules of its own. Shared code such
 * as the follow service takes this object as a parameter and so needs no branch for the sport.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { FootballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballLeagueModel } from '#/match/model/league_model.ts'
import { FootballMatchNotes } from '#/match/note/match_notes.ts'
import { FootballLatestStates, FootballLiveService } from '#/match/service/live_service_keys.ts'
import { FootballMatchStickService } from '#/match/service/match_stick_service.ts'
import { IMatchFootballRemoteService } from '#/match/service/schedule_remote_service.ts'
import { IFootballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import type { SportMatches } from '#/match/sport_matches.ts'
import {
  toDbCountry,
  toDbFootballMatch,
  toFootballMatchModel,
  toFootballScheduleModel,
} from '#/match/store/football/stored_football_match.ts'
import { IFootballDAO, type StoredFootballMatch } from '#/match/store/match_store.ts'
import { footballMatchOfFavorite } from '#/match/sync/football_favorite.ts'
import { IFootballMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'

/**
 * The third type argument gives `saveMore` the football DAO, which can also store countries. The
 * keys for alerts and pins are created in place, so other code can take them from this object.
 */
export const footballMatches: SportMatches<FootballScheduleModel, StoredFootballMatch, IFootballDAO> = {
  sportsType: SportsType.football,
  storageName: 'Football',

  dao: IFootballDAO,
  remote: IMatchFootballRemoteService,
  live: FootballLiveService,
  latestStates: FootballLatestStates,
  follow: FootballMatchFollowService,
  alerts: serviceKey('match.FootballMatchAlerts'),
  sync: IFootballMatchFollowSyncService,
  notes: FootballMatchNotes,
  stick: FootballMatchStickService,
  pinsFollowed: serviceKey('match.FootballPinsFollowed'),
  selectedLeagues: IFootballSelectedLeagueService,

  leagueForm: FootballLeagueModel,
  toMatchModel: toFootballMatchModel,
  toScheduleModel: toFootballScheduleModel,
  toDbMatch: toDbFootballMatch,
  // Lets a refresh keep what is already stored. The `||` also skips an empty text: a stored
  // "周五001" wins over "002" from the server, but a stored "" gives way to it. A flag that is true
  // on either side stays true, so a refresh can't clear it.
  withStored: (match, stored) => ({
    ...match,
    matchNo: stored.matchNo || match.matchNo,
    isJcSinglePass: stored.isJcSinglePass || match.isJcSinglePass,
    isRqSinglePass: stored.isRqSinglePass || match.isRqSinglePass,
  }),
  // A schedule without a country adds nothing to the list. Two matches of one country add it
  // twice.
  saveMore: (dao, schedules) =>
    dao.insertCountryList(schedules.flatMap(({ country }) => (country ? [toDbCountry(country)] : []))),

  fromFavorite: footballMatchOfFavorite,
  // Lets shared code read the handicap without knowing the field's name in football.
  handicapOf: ({ letgoal }) => letgoal,
}
