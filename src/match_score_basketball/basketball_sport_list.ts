/*
 * Describes basketball to the list code that is shared through SportList: its services, row,
 * titles, list types, sorting, adverts, pages and alerts. The members of basketballMatches are
 * spread in first, so an entry written after them replaces one of the same name. Most entries are
 * looked up or called by the shared code when it needs them. Only openFilter runs a longer course:
 * it reads the state of the list, waits for the filter page and writes the answer back.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { leagueIdOf } from '#/match_score/live/schedule_filter.ts'
import { defaultOddsSetting } from '#/match_score/odds/odds_setting_service.ts'
import { defaultLiveSetting } from '#/match_score/setting/live_setting_service.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { alertBasketball } from '#/match_score_basketball/alert/basketball_alert.ts'
import { BasketballMatchUpdateHelper } from '#/match_score_basketball/helper/basketball_match_update_helper.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import {
  MatchScoreBasketballLiveLeagueFilter,
  MatchScoreBasketballMatchFollowQuery,
  MatchScoreBasketballScheduleList,
} from '#/match_score_basketball/routes.ts'
import { IMatchScoreBasketballRemoteService } from '#/match_score_basketball/service/match_score_basketball_remote_service.ts'
import {
  BasketballOddsService,
  IBasketballLiveSettingService,
  IBasketballOddsSettingService,
} from '#/match_score_basketball/service/service_keys.ts'
import { showExplanations } from '#/match_score_basketball/service/show_explanations.ts'
import { BasketballLiveChangeType } from '#/match_score_basketball/type/basketball_live_change_type.ts'
import { explanationHeight } from '#/match_score_basketball/view/score/basketball_explanation.tsx'
import {
  BasketballMatchRow,
  type BasketballRow,
} from '#/match_score_basketball/view/score/basketball_match_row.tsx'
import { MatchDatabaseBasketballDatabaseMain } from '#/pages/match_database_basketball.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { all, hot, jc, nba, cba, custom } = BasketballScheduleListType

/**
 * Each list type in listTypes needs a title here, because listTypeTitle looks it up by the value
 * of the enum.
 */
const titleKeys = {
  [all]: 'maScBaFilterTabAll',
  [hot]: 'maScBaFilterTabHot',
  [jc]: 'maScBaFilterTabJc',
  [nba]: 'maScBaFilterTabNba',
  [cba]: 'maScBaFilterTabCba',
  [custom]: 'maScBaFilterTabCustom',
} as const

const oddsTitleKeys = {
  [OddsType.asian]: 'maScBaSettingDataDisplayRf',
  [OddsType.overUnder]: 'maScBaSettingDataDisplayZf',
  [OddsType.europe]: 'maScBaSettingDataDisplaySf',
} as const

/** Sorts matches at half-time between those in the second and those in the third quarter. */
const rankOfHalftime = -2.5

export const basketballSportList: SportList<BasketballScheduleModel, BasketballRow> = {
  ...basketballMatches,
  scoreRemote: IMatchScoreBasketballRemoteService,
  liveSetting: IBasketballLiveSettingService,
  oddsSetting: IBasketballOddsSettingService,
  odds: BasketballOddsService,

  defaultLiveSetting,
  defaultOddsSetting,
  oddsSettingName: 'oddsSetting',
  // The lottery replaces the chosen bookmaker in the jc list alone, and only if isMatchingCompany
  // is set. The types of odds stay as they were chosen, whichever bookmaker is used.
  oddsSourceOf: (listType, { isMatchingCompany, companyId, oddsTypeList }) => ({
    companyId: isMatchingCompany && listType === jc ? OddsCompany.jz : companyId,
    oddsTypeList,
  }),
  update: BasketballMatchUpdateHelper.update,

  Row: BasketballMatchRow,
  createExtras: showExplanations,
  markedChanges: [BasketballLiveChangeType.homeScore, BasketballLiveChangeType.awayScore],
  // The default of isShowExplain is worked out from the two values before it, so either extra or
  // isExpanded is enough to reserve room for the explanation. With neither, the row needs no
  // height below it.
  heightBelow: (match, { extra, isExpanded, isShowExplain = extra || isExpanded }) =>
    isShowExplain ? explanationHeight(match) : 0,

  oddsTitle: (type) => currentTexts(matchScoreBasketballTexts)[oddsTitleKeys[type]],

  listTypeEnum: BasketballScheduleListType,
  listTypes: [all, hot, jc, nba, cba, custom],
  // The cast is taken on trust by the compiler. A number outside the enum would find no key and so
  // no title.
  listTypeTitle: (listType) =>
    currentTexts(matchScoreBasketballTexts)[titleKeys[listType as BasketballScheduleListType]],
  filterKinds: { leagueFilter: leagueIdOf },
  // The key ends in the name of the enum member, not its number, for example in "hot". Renaming a
  // member therefore changes the key, and a filter stored under the former name is no longer
  // found.
  filterStorageKey: (listType) =>
    `MatchScoreBasketball.scheduleFilter_2_BasketballScheduleListType.${BasketballScheduleListType[listType]}`,
  allListType: all,
  customListType: custom,
  lotteryListTypes: [jc],
  unsortedListTypes: [jc],
  topLeagueListTypes: [all, hot, custom],
  // A lower rank comes first, so negating the status puts the matches that are furthest on at the
  // top. Half-time has status 50 and would rank at -50, ahead of all others. With -2.5 it falls
  // between the third quarter at -3 and the second at -2.
  statusRank: (status) => (status === BasketballMatchStatus.halftime ? rankOfHalftime : -status),

  advertPlaces: { first: 2, every: 2 },
  adverts: ({ liveBasketball, topBasketballAttention }) => ({
    live: liveBasketball,
    topOfFollowed: topBasketballAttention,
  }),

  routes: {
    matchDetail: (matchId) => new BasketballMatchDetail({ matchId }),
    matchArticles: (matchId) =>
      new BasketballMatchDetail({ matchId, initialType: BasketballMatchDetailTabType.information }),
    // For the lottery there is no page to open, so the caller must cope with undefined. For other
    // companies the detail page opens on its odds tab with the given type, and companyId itself is
    // not handed on.
    matchOdds: (matchId, type, companyId) =>
      companyId === OddsCompany.jz
        ? undefined
        : new BasketballMatchDetail({
            matchId,
            initialType: BasketballMatchDetailTabType.odds,
            defaultOddsType: type,
          }),
    schedule: (defaultScheduleListType, defaultLeagueFilter) =>
      new MatchScoreBasketballScheduleList({ defaultScheduleListType, defaultLeagueFilter }),
    database: () => new MatchDatabaseBasketballDatabaseMain(),
    followQuery: (highlightScheduleIds) => new MatchScoreBasketballMatchFollowQuery({ highlightScheduleIds }),
  },
  openedEvent: UmengEventType.basketball_score_main,
  alert: alertBasketball,
  async openFilter(bloc) {
    const { value: listType } = bloc.services.live.scheduleListTypeController
    // Without a league filter, the page starts with the leagues of the matches now listed, each
    // once: leagues 3, 1, 3 give 3, 1. An empty selection in an existing filter is kept, since
    // only null or undefined falls through.
    const leagueIds = bloc.filter.value?.leagueFilter?.ids ?? [
      ...new Set(bloc.filteredSchedules.map(({ league }) => league.id)),
    ]
    const chosen = await router.navigate(
      new MatchScoreBasketballLiveLeagueFilter({
        defaultScheduleListType: listType,
        defaultSelectedLeagueIds: leagueIds,
      }),
    )
    // Leaving the page without a choice changes no filter and records no event.
    if (!chosen) return
    // The list type comes from the answer, as it can differ from the one the page was opened with.
    bloc.setFilter(chosen.scheduleListType, chosen.filter)
    UmengEventHelper.addEvent(UmengEventType.scoreMatchFilter)
  },
}
