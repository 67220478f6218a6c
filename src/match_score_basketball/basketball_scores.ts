/*
 * Gathers what the services of the basketball lists need: the keys they are registered under, the
 * remote source, the list types, the defaults and the function that applies updates. Nearly all of
 * it is plain references, and the one rule worked out here is whose odds a list gets.
 * basketballSportList holds the same setting name, update function and odds rule for the lists
 * themselves, so a change to one of these belongs in both places.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { BasketballMatchFollowService } from '#/match/follow/match_follow_services.ts'
import type {
  BasketballMatchChangeModel,
  BasketballScheduleModel,
} from '#/match/model/basketball_match_model.ts'
import { BasketballMatchNotes } from '#/match/note/match_notes.ts'
import { BasketballLiveService } from '#/match/service/live_service_keys.ts'
import { BasketballMatchStickService } from '#/match/service/match_stick_service.ts'
import { IBasketballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { ScoreParts } from '#/match_score/add_score_services.ts'
import { defaultLiveSetting, type LiveSettingModel } from '#/match_score/setting/live_setting_service.ts'
import { BasketballMatchUpdateHelper } from '#/match_score_basketball/helper/basketball_match_update_helper.ts'
import { IMatchScoreBasketballRemoteService } from '#/match_score_basketball/service/match_score_basketball_remote_service.ts'
import {
  BasketballOddsService,
  IBasketballLiveSettingService,
  IBasketballOddsSettingService,
} from '#/match_score_basketball/service/service_keys.ts'

/** What the services of the basketball lists are made of. */
export const basketballScores: ScoreParts<
  BasketballScheduleModel,
  BasketballMatchChangeModel,
  BasketballScheduleListType,
  LiveSettingModel
> = {
  sportsType: SportsType.basketball,
  keys: {
    live: BasketballLiveService,
    liveSetting: IBasketballLiveSettingService,
    odds: BasketballOddsService,
    oddsSetting: IBasketballOddsSettingService,
    follow: BasketballMatchFollowService,
    stick: BasketballMatchStickService,
    selectedLeagues: IBasketballSelectedLeagueService,
    notes: BasketballMatchNotes,
  },
  storageArea: 'MatchScoreBasketball',
  oddsSettingName: 'oddsSetting',
  remote: IMatchScoreBasketballRemoteService,
  listTypes: BasketballScheduleListType,
  defaultSetting: defaultLiveSetting,
  update: BasketballMatchUpdateHelper.update,

  // Only the jc list can switch to the lottery, and only while isMatchingCompany is set. With
  // companyId 8 and the flag on, jc gets OddsCompany.jz and hot keeps 8. With the flag off, both
  // get 8.
  oddsSourceOf: (listType, { isMatchingCompany, companyId, oddsTypeList }) => ({
    companyId: isMatchingCompany && listType === BasketballScheduleListType.jc ? OddsCompany.jz : companyId,
    oddsTypeList,
  }),
}
