/*
 * Supplies the football side of the shared score services as one object. Most of it refers to
 * keys, types and functions defined elsewhere; the one rule written out here picks the bookmaker
 * and the types of odds for a list.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { FootballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import type { FootballMatchChangeModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballMatchNotes } from '#/match/note/match_notes.ts'
import { FootballLiveService } from '#/match/service/live_service_keys.ts'
import { FootballMatchStickService } from '#/match/service/match_stick_service.ts'
import { IFootballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { ScoreParts } from '#/match_score/add_score_services.ts'
import { FootballMatchUpdateHelper } from '#/match_score_football/helper/football_match_update_helper.ts'
import {
  defaultFootballLiveSetting,
  type FootballLiveSettingModel,
} from '#/match_score_football/model/football_live_setting_model.ts'
import { IMatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'
import {
  FootballOddsService,
  IFootballLiveSettingService,
  IFootballOddsSettingService,
} from '#/match_score_football/service/service_keys.ts'
import { GoalSoundType } from '#/match_score_football/type/goal_sound_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { jc, bd } = FootballScheduleListType
const { asian, europe } = OddsType

/** What the services of the football lists are made of. */
export const footballScores: ScoreParts<
  FootballScheduleModel,
  FootballMatchChangeModel,
  FootballScheduleListType,
  FootballLiveSettingModel
> = {
  sportsType: SportsType.football,
  keys: {
    live: FootballLiveService,
    liveSetting: IFootballLiveSettingService,
    odds: FootballOddsService,
    oddsSetting: IFootballOddsSettingService,
    follow: FootballMatchFollowService,
    stick: FootballMatchStickService,
    selectedLeagues: IFootballSelectedLeagueService,
    notes: FootballMatchNotes,
  },
  storageArea: 'MatchScoreFootball',
  oddsSettingName: 'footballOddsSetting',
  remote: IMatchScoreFootballRemoteService,
  listTypes: FootballScheduleListType,
  defaultSetting: defaultFootballLiveSetting,
  settingEnums: { homeGoalSoundType: GoalSoundType, awayGoalSoundType: GoalSoundType },
  update: FootballMatchUpdateHelper.update,

  // The order of the checks matters. The matching flag comes first but has an effect for the `jc`
  // and `bd` lists alone; any other list falls through to the chosen company.
  oddsSourceOf(listType, { isMatchingCompany, companyId, oddsTypeList, jzOddsTypeList }) {
    if (isMatchingCompany && listType === jc) {
      // The user's company and both lists of chosen types are passed over here.
      return { companyId: OddsCompany.jz, oddsTypeList: [asian, europe] }
    }
    // `BdOddsListDecoder` makes nothing but `asian` entries, so no other type is asked for.
    if (isMatchingCompany && listType === bd) return { companyId: OddsCompany.bd, oddsTypeList: [asian] }
    // With the flag off, a `jc` list also ends here and keeps the chosen company. `jz` has its own
    // list of types, as its converters make `asian` and `europe` entries but none for `overUnder`.
    return { companyId, oddsTypeList: companyId === OddsCompany.jz ? jzOddsTypeList : oddsTypeList }
  },
}
