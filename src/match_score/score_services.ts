/*
 * Collects the services of one sport in a single typed object, so that blocs can take it without
 * knowing the container. The `sport` holds the key of each service, and `scoreServicesOf` uses
 * these keys to look them up. The types of match, league and setting follow from the sport.
 */
import type { IdModel } from '#/core/contract/id_model.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import type { LiveService } from '#/match/live/live_service.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type { MatchStickService } from '#/match/service/match_stick_service.ts'
import type { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { OddsService } from '#/match_score/odds/odds_service.ts'
import type { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { MatchRow } from '#/match_score/row/match_row.ts'
import type { LiveSettingModel, LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import type { SportList } from '#/match_score/sport_list.ts'

/**
 * The match type is taken from `S`, so the two can't disagree. The last three arguments are the
 * same for all sports, so code that uses this alias can't rely on one sport's own types there.
 */
export type ScoreLiveService<S extends SportSchedule = SportSchedule> = LiveService<
  S['match'],
  S,
  IdModel,
  string,
  number
>

/** The services of one sport that the blocs of its lists need. */
export interface ScoreServices<
  S extends SportSchedule = SportSchedule,
  Setting extends LiveSettingModel = LiveSettingModel,
> {
  readonly live: ScoreLiveService<S>
  /**
   * `scoreServicesOf` fills in `Row['setting']` here, so the service and the rows of a sport agree
   * on the type of the setting.
   */
  readonly liveSetting: LiveSettingService<Setting>
  readonly odds: OddsService
  /**
   * Also tells which company's odds the remote is asked for.
   */
  readonly oddsSetting: OddsSettingService
  readonly follow: MatchFollowService<S['match'], S>
  readonly stick: MatchStickService
  readonly selectedLeagues: SelectedLeagueService<S['league']>
  readonly notes: MatchNotes
}

/**
 * Both type parameters are inferred from `sport`. The lookups run at once, so the sport's services
 * must be registered before the call. A field added to `ScoreServices` needs its line here too, or
 * this no longer compiles.
 */
export const scoreServicesOf = <S extends SportSchedule, Row extends MatchRow>(
  it: ObjectContainer,
  sport: SportList<S, Row>,
): ScoreServices<S, Row['setting']> => ({
  live: it.getRequired(sport.live),
  liveSetting: it.getRequired(sport.liveSetting),
  odds: it.getRequired(sport.odds),
  oddsSetting: it.getRequired(sport.oddsSetting),
  follow: it.getRequired(sport.follow),
  stick: it.getRequired(sport.stick),
  selectedLeagues: it.getRequired(sport.selectedLeagues),
  notes: it.getRequired(sport.notes),
})
