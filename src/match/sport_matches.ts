import type { IdModel, ScheduleModel } from '#/core/contract/id_model.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { ServiceKey } from '#/framework/vq/object_container.ts'
import type { MatchAlerts } from '#/match/follow/match_alerts.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import type { PinsFollowed } from '#/match/follow/pin_followed.ts'
import type { LatestStates } from '#/match/live/latest_states.ts'
import type { LiveService } from '#/match/live/live_service.ts'
import type { LeagueJsonForm, LeagueModel } from '#/match/model/league_model.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type { MatchStickService } from '#/match/service/match_stick_service.ts'
import type { IScheduleRemoteService } from '#/match/service/schedule_remote_service.ts'
import type { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import type { Favorite } from '#/match/sync/favorite.ts'
import type { IMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'

/** A match of either sport with its league. */
export interface SportSchedule extends ScheduleModel<MatchModel> {
  readonly league: LeagueModel
}

/**
 * What all code that works with matches needs to know about one sport: the keys of its services in the container, and
 * how a match `S` is converted to its stored form `D` and back.
 */
export interface SportMatches<
  S extends SportSchedule,
  D extends StoredMatch,
  DAO extends MatchDAO<D> = MatchDAO<D>,
> {
  readonly sportsType: SportsType
  /** Part of the keys under which the user's choices for this sport are stored. */
  readonly storageName: string

  readonly dao: ServiceKey<DAO>
  readonly remote: ServiceKey<IScheduleRemoteService<S>>
  /** Registered by the score lists. Followed matches also work without it. */
  readonly live: ServiceKey<LiveService<S['match'], S, IdModel, string, number>>
  /** Also registered by the score lists. */
  readonly latestStates: ServiceKey<LatestStates<S>>
  readonly follow: ServiceKey<MatchFollowService<S['match'], S>>
  readonly alerts: ServiceKey<MatchAlerts>
  readonly sync: ServiceKey<IMatchFollowSyncService>
  readonly notes: ServiceKey<MatchNotes>
  readonly stick: ServiceKey<MatchStickService>
  /** Also registered by the score lists. */
  readonly pinsFollowed: ServiceKey<PinsFollowed>
  readonly selectedLeagues: ServiceKey<SelectedLeagueService<S['league']>>

  readonly leagueForm: LeagueJsonForm<S['league']>
  toMatchModel(stored: D): S['match']
  /** The match must have been read together with its league. */
  toScheduleModel(stored: D): S
  toDbMatch(match: S['match'], updateTime: Date): D
  /** Adds what only the phone knows about the match. */
  withStored(match: S['match'], stored: D): S['match']
  /** Stores other data that belongs to the matches, besides their leagues. */
  saveMore?(dao: DAO, schedules: readonly S[]): Promise<void>

  /** Values that the cloud doesn't send stay as they are stored. */
  fromFavorite(favorite: Favorite, stored: D | undefined): D
  handicapOf(stored: D): number | undefined
}
