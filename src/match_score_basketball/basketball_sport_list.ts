import { currentTexts } from '#/core/intl/texts.ts'
import { BasketballMatchDetailTabType } from '#/core/type/basketball_match_detail_tab_type.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { lookUpScoreServices } from '#/match/score_kit/add_score_services.ts'
import type { SportList } from '#/match/score_kit/sport_list.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { alertBasketball } from '#/match_score_basketball/alert/basketball_alert.ts'
import { basketballScores } from '#/match_score_basketball/basketball_scores.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import {
  BasketballMatchDetail,
  MatchDatabaseBasketballDatabaseMain,
} from '#/match_score_basketball/other_routes.ts'
import {
  MatchScoreBasketballMatchFollowQuery,
  MatchScoreBasketballScheduleList,
} from '#/match_score_basketball/routes.ts'
import { BasketballMatchRow } from '#/match_score_basketball/view/score/basketball_match_row.tsx'

const { all, hot, jc, nba, cba, custom } = BasketballScheduleListType

const titleKeys = {
  [all]: 'maScBaFilterTabAll',
  [hot]: 'maScBaFilterTabHot',
  [jc]: 'maScBaFilterTabJc',
  [nba]: 'maScBaFilterTabNba',
  [cba]: 'maScBaFilterTabCba',
  [custom]: 'maScBaFilterTabCustom',
} as const

/** Between the second and the third quarter. */
const rankOfHalftime = -2.5

export const basketballSportList: SportList<BasketballScheduleModel> = {
  sportsType: basketballScores.sportsType,
  services: () => lookUpScoreServices(basketballScores.keys),

  Row: BasketballMatchRow,
  heightBelow: () => 0,

  listTypes: [all, hot, jc, nba, cba, custom],
  listTypeTitle: (listType) =>
    currentTexts(matchScoreBasketballTexts)[titleKeys[listType as BasketballScheduleListType]],
  filterStorageKey: (listType) =>
    `MatchScoreBasketball.scheduleFilter_2_BasketballScheduleListType.${BasketballScheduleListType[listType]}`,
  allListType: all,
  customListType: custom,
  lotteryListTypes: [jc],
  unsortedListTypes: [jc],
  topLeagueListTypes: [all, hot, custom],
  statusRank: (status) => (status === BasketballMatchStatus.halftime ? rankOfHalftime : -status),

  advertPlaces: { first: 2, every: 2 },
  adverts: ({ liveBasketball, topBasketballAttention }) => ({
    live: liveBasketball,
    topOfFollowed: topBasketballAttention,
  }),

  routes: {
    matchDetail: (matchId) => new BasketballMatchDetail(matchId),
    matchArticles: (matchId) => new BasketballMatchDetail(matchId, BasketballMatchDetailTabType.information),
    matchOdds: (matchId, type, companyId) =>
      companyId === OddsCompany.jz
        ? undefined
        : new BasketballMatchDetail(matchId, BasketballMatchDetailTabType.odds, type),
    schedule: (listType, leagueIds) => new MatchScoreBasketballScheduleList(listType, leagueIds),
    database: () => new MatchDatabaseBasketballDatabaseMain(),
    followQuery: (matchIds) => new MatchScoreBasketballMatchFollowQuery(matchIds),
  },
  alert: alertBasketball,
  async openFilter() {},
}
