/*
 * Puts together all that the shared match lists need to work for football: services, defaults,
 * row, list types, filters, routes and alerts. The shared code gets this one object and reads the
 * parts through the SportList type, so football's own rules stay here. Most entries only hand over
 * something made elsewhere. The small functions hold the choices: whose odds a list shows, how
 * tall a row gets, how statuses are ordered and which page opens.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { footballMatches } from '#/match/football_matches.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { alertFootball } from '#/match_score_football/alert/football_alert.ts'
import { FootballMatchUpdateHelper } from '#/match_score_football/helper/football_match_update_helper.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import {
  type FootballFilterModel,
  footballFilterKinds,
} from '#/match_score_football/model/football_filter_model.ts'
import { defaultFootballLiveSetting } from '#/match_score_football/model/football_live_setting_model.ts'
import {
  defaultFootballOddsSetting,
  type FootballOddsSettingModel,
} from '#/match_score_football/model/football_odds_setting_model.ts'
import {
  MatchScoreFootballMatchFollowQuery,
  MatchScoreFootballScheduleList,
} from '#/match_score_football/routes.ts'
import { IMatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'
import {
  FootballOddsService,
  IFootballLiveSettingService,
  IFootballOddsSettingService,
} from '#/match_score_football/service/service_keys.ts'
import { showProcesses } from '#/match_score_football/service/show_processes.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import { GoalSoundType } from '#/match_score_football/type/goal_sound_type.ts'
import { openLiveFilter } from '#/match_score_football/view/filter/open_filter.tsx'
import { explanationsHeight } from '#/match_score_football/view/score/football_explanations.tsx'
import { FootballMatchRow, type FootballRow } from '#/match_score_football/view/score/football_match_row.tsx'
import { hasProcess, processHeight } from '#/match_score_football/view/score/simple_process_widget.tsx'
import { MatchDatabaseFootballDatabaseMain } from '#/pages/match_database_football.ts'
import { FootballJcOddsDetail, FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { all, hot, zc, jc, bd, custom } = FootballScheduleListType
const { homeScore, awayScore, homeRedCard, awayRedCard } = FootballLiveChangeType
const { asian, overUnder, europe } = OddsType

/**
 * The keys of the texts, not the texts themselves, so a title is looked up in the current language
 * each time it is needed. euroCup has a title here although listTypes leaves it out.
 */
const titleKeys = {
  [all]: 'maScFoFilterTabAll',
  [hot]: 'maScFoFilterTabHot',
  [zc]: 'maScFoFilterTabZc',
  [jc]: 'maScFoFilterTabJc',
  [bd]: 'maScFoFilterTabBd',
  [custom]: 'maScFoFilterTabCustom',
  [FootballScheduleListType.euroCup]: 'maScFoFilterTabEuroCup',
} as const

/**
 * There is an entry for each of the three odds types that oddsTitle can be asked for.
 */
const oddsTitleKeys = {
  [asian]: 'maScFoSettingDataDisplayRq',
  [overUnder]: 'maScFoMatchActionTotal',
  [europe]: 'maScFoSettingDataDisplaySpf',
} as const

/**
 * The general football entries are spread first, so an entry below with the same name replaces the
 * general one.
 */
export const footballSportList: SportList<FootballScheduleModel, FootballRow, FootballFilterModel> = {
  ...footballMatches,
  scoreRemote: IMatchScoreFootballRemoteService,
  liveSetting: IFootballLiveSettingService,
  oddsSetting: IFootballOddsSettingService,
  odds: FootballOddsService,

  defaultLiveSetting: defaultFootballLiveSetting,
  settingEnums: { homeGoalSoundType: GoalSoundType, awayGoalSoundType: GoalSoundType },
  defaultOddsSetting: defaultFootballOddsSetting,
  oddsSettingName: 'footballOddsSetting',
  // Decides whose odds a list shows and of which kinds. The lottery lists come first: with
  // isMatchingCompany on, they override the company the user has chosen. For example, jc with
  // company 3 chosen gives the company jz with asian and europe, while hot with the same setting
  // keeps company 3 and oddsTypeList.
  oddsSourceOf(listType, setting: FootballOddsSettingModel) {
    const { isMatchingCompany, companyId, oddsTypeList, jzOddsTypeList } = setting
    if (isMatchingCompany && listType === jc) {
      return { companyId: OddsCompany.jz, oddsTypeList: [asian, europe] }
    }
    // For bd the only kind is asian, whatever types the user has chosen.
    if (isMatchingCompany && listType === bd) return { companyId: OddsCompany.bd, oddsTypeList: [asian] }
    // The user can also choose jz as the company for an ordinary list. Its kinds are kept in a
    // list of their own, so oddsTypeList is left unread then.
    return { companyId, oddsTypeList: companyId === OddsCompany.jz ? jzOddsTypeList : oddsTypeList }
  },
  update: FootballMatchUpdateHelper.update,

  Row: FootballMatchRow,
  createExtras: showProcesses,
  markedChanges: [homeScore, awayScore, homeRedCard, awayRedCard],
  // The height of what stands below a row: its explanations, plus the process if the row is
  // expanded, its extra data is there and hasProcess accepts the match. If one of the three is
  // lacking, the process adds 0. A change to what the row draws below itself has to be made here
  // too.
  heightBelow: (match, { isExpanded, extra }) =>
    explanationsHeight(match) + (isExpanded && extra && hasProcess(match) ? processHeight : 0),

  oddsTitle: (type) => currentTexts(matchScoreFootballTexts)[oddsTitleKeys[type]],

  listTypeEnum: FootballScheduleListType,
  listTypes: [all, hot, jc, bd, zc, custom],
  listTypeTitle: (listType) =>
    currentTexts(matchScoreFootballTexts)[titleKeys[listType as FootballScheduleListType]],
  filterKinds: footballFilterKinds,
  // The last part is the name of the enum member, not its number, so jc ends in
  // "FootballScheduleListType.jc". Renaming a member or changing the fixed part of the key would
  // leave filters that are already stored unread.
  filterStorageKey: (listType) =>
    `MatchScoreFootball.scheduleFilter_1_FootballScheduleListType.${FootballScheduleListType[listType]}`,
  allListType: all,
  customListType: custom,
  lotteryListTypes: [jc, bd],
  unsortedListTypes: [jc, bd, zc],
  topLeagueListTypes: [all, hot, zc, custom],
  // Lower ranks come first, so the sign is turned round: status 5 gets -5 and stands before status
  // 1 with -1, while -14 gets 14 and goes last. This relies on the numbers of the enum, so a new
  // status has to fit into that order.
  statusRank: (status) => -status,

  advertPlaces: { first: 3, every: 5 },
  // Gives the football adverts the names that the shared lists use for their places.
  adverts: ({ liveSoccer, topSoccerAttention }) => ({ live: liveSoccer, topOfFollowed: topSoccerAttention }),

  routes: {
    matchDetail: (matchId) => new FootballMatchDetail({ matchId }),
    // The same page as matchDetail, but opened on the information tab.
    matchArticles: (matchId) =>
      new FootballMatchDetail({ matchId, defaultTab: MatchDetailTabType.information }),
    // Returns the page for the odds of a match, or undefined if there is none, so a caller has to
    // deal with both. Companies other than jz use the odds tab of the match page, and this
    // includes bd. For match 7, company 3 and overUnder, the page gets matchId 7, the odds tab and
    // overUnder.
    matchOdds(matchId, type, companyId) {
      if (companyId !== OddsCompany.jz)
        return new FootballMatchDetail({
          matchId,
          defaultTab: MatchDetailTabType.odds,
          defaultOddsType: type,
        })
      // This has to come before the choice below, which takes every type other than asian for spf.
      if (type === overUnder) return undefined
      const { rf, spf } = FootballJcOddsType
      // The lottery page numbers its kinds differently, so asian becomes rf and europe becomes
      // spf.
      return new FootballJcOddsDetail({ matchId, oddsType: type === asian ? rf : spf })
    },
    schedule: (defaultScheduleListType) => new MatchScoreFootballScheduleList({ defaultScheduleListType }),
    database: () => new MatchDatabaseFootballDatabaseMain(),
    followQuery: (highlightScheduleIds) => new MatchScoreFootballMatchFollowQuery({ highlightScheduleIds }),
  },
  openedEvent: UmengEventType.football_score_main,
  seenEvent: UmengEventType.scoreFootballLivePage,
  alert: alertFootball,
  openFilter: openLiveFilter,
}
