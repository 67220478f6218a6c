/*
 * Describes basketball to the match page that the sports share: where its data comes from, how a
 * header is summed up, which tabs it has and which components draw the header. The page gets it
 * all through one object, basketballMatchSport, whose functions take the header or other values as
 * arguments and keep no state. Four of the tabs' views are loaded lazily, while the shared tabs
 * and the scoreboard are imported directly. The status lists at the top feed the summary, and
 * isSettled is also exported for use elsewhere.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import { ChatTab, InformationTab, VipTab } from '#/match_detail/page/shared_tabs.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import {
  BasketballFoldedScore,
  BasketballLeagueTitle,
  BasketballScoreboard,
} from '#/match_detail_basketball/header/basketball_scoreboard.tsx'
import { fromListed } from '#/match_detail_basketball/header/listed_match.ts'
import { teamPictureUrl } from '#/match_detail_basketball/header/use_basketball_teams.ts'
import { basketballPageTexts } from '#/match_detail_basketball/intl/basketball_page_texts.ts'
import {
  basketballAnalysisSections,
  basketballEventSections,
} from '#/match_detail_basketball/sections/basketball_sections.ts'
import { IMatchDetailBasketBallService } from '#/match_detail_basketball/service/match_detail_basketball_service.ts'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import styles from './header/basketball_scoreboard.module.css'

const { postpone, cancel, interrupt, pending, end, notStarted } = BasketballMatchStatus
/**
 * An interrupted match is missing here, so it doesn't count as settled, though it is in the list
 * below. Its summary has both isSettled and hasPlayed false.
 */
const settled: readonly BasketballMatchStatus[] = [postpone, cancel, pending, end]
/**
 * Used in the negative: a status that isn't listed counts as played. An ended match is thus both
 * settled and played, and a new status would count as played until it is added here.
 */
const withoutEvents: readonly BasketballMatchStatus[] = [postpone, cancel, interrupt, pending, notStarted]

/**
 * The path is in a dynamic import, so the module is loaded only once this function is called. The
 * then picks the named export, which must keep its name in that file; the same goes for the three
 * screens below.
 */
const BasketballMatchNowWidget = lazyScreen(() =>
  import('./live/basketball_match_now_widget.tsx').then((file) => file.BasketballMatchNowWidget),
)
const BasketballMatchDetailAnalysisWidget = lazyScreen(() =>
  import('./analysis/basketball_match_detail_analysis_widget.tsx').then(
    (file) => file.BasketballMatchDetailAnalysisWidget,
  ),
)
const BasketballOddsTrendWidget = lazyScreen(() =>
  import('./odds/basketball_odds_trend_widget.tsx').then((file) => file.BasketballOddsTrendWidget),
)
const BasketballMatchDetailStatisticWidget = lazyScreen(() =>
  import('./statistic/basketball_match_detail_statistic_widget.tsx').then(
    (file) => file.BasketballMatchDetailStatisticWidget,
  ),
)

/**
 * A function and not a constant, so the texts are looked up when a title is asked for. A constant
 * would keep the texts that were current when this module was loaded.
 */
const texts = () => currentTexts(basketballPageTexts)
/**
 * Nine types for eight tabs: guess has no tab of its own and is handed to the information tab as
 * its guessType.
 */
const { live, statistic, analysis, odds, guess, information, cat, vip, chat } = BasketballMatchDetailTabType

export const isSettled = (status: BasketballMatchStatus): boolean => settled.includes(status)

export const basketballMatchSport: MatchSport<BasketballMatchDetailHeaderModel> = {
  matches: basketballMatches,
  remote: IMatchDetailBasketBallService,
  headerPauseMs: 5000,
  // The teams are taken out and the rest of the header stays together. Any of the three live flags
  // means that there is video, but only the second makes it external. With false, true, false both
  // hasVideo and isExternalVideo are true; with true, false, false only hasVideo is.
  summary: ({ homeTeam, awayTeam, ...header }, scheduleId) => ({
    match: {
      sportsType: SportsType.basketball,
      scheduleId,
      leagueId: header.leagueId,
      leagueName: header.leagueName,
      matchTime: header.matchTime,
      matchStatus: header.status,
      homeName: homeTeam.name,
      awayName: awayTeam.name,
      homeLogo: homeTeam.logo,
      awayLogo: awayTeam.logo,
      homeScore: homeTeam.score,
      awayScore: awayTeam.score,
    },
    homePicture: teamPictureUrl(homeTeam.logo),
    hasAnimation: header.isHaveAnimation,
    hasVideo: header.liveFlag1 || header.liveFlag2 || header.liveFlag3,
    isExternalVideo: header.liveFlag2,
    isNotStarted: header.status === notStarted,
    isSettled: isSettled(header.status),
    hasPlayed: !withoutEvents.includes(header.status),
  }),

  tabs: [
    {
      type: chat,
      role: 'chat',
      title: () => texts().maDeBaTabChat,
      // A tab with isOffered can be left out, depending on what the page knows about the match.
      // The tabs without it set no such condition.
      isOffered: ({ hasChatRooms }) => hasChatRooms,
      isFilling: true,
      View: ChatTab,
    },
    {
      type: live,
      role: 'live',
      title: () => texts().maDeBaTabNow,
      View: BasketballMatchNowWidget,
      personalization: basketballEventSections.page,
    },
    {
      type: statistic,
      title: () => texts().maDeBaTabStatistic,
      isFilling: true,
      View: BasketballMatchDetailStatisticWidget,
    },
    {
      type: analysis,
      role: 'analysis',
      title: () => texts().maDeBaTabAnalysis,
      View: BasketballMatchDetailAnalysisWidget,
      personalization: basketballAnalysisSections.page,
    },
    {
      type: odds,
      title: () => texts().maDeBaTabOddsTrend,
      // Depends on the app's controls and not on the match, unlike the chat tab.
      isOffered: ({ control }) => control.isOpenOddsTrend,
      View: BasketballOddsTrendWidget,
    },
    {
      type: information,
      title: () => texts().maDeBaTabInformation,
      guessType: guess,
      View: InformationTab,
    },
    // The servers write no briefings on basketball, so the tab would be empty.
    {
      type: cat,
      role: 'cat',
      title: () => texts().maDeBaTabCat,
      isOffered: ({ hasCat }) => hasCat,
      View: NoData,
    },
    { type: vip, title: () => texts().maDeBaTabVip, View: VipTab },
  ],
  route: (matchId) => new BasketballMatchDetail({ matchId }),

  // The 3D choice changes only the path; the query is the same for both. The home team's name goes
  // in h and the away team's in g, so swapping them would swap the sides in the animation.
  animationUrl: ({ homeTeam, awayTeam, status }, matchId, is3D) =>
    getMarkUri(HttpRequestUrlType.txt, is3D ? '/apibsk3d/bskflash.html' : '/api3/bskflash.html', {
      fromApp: 'android',
      fromKind: 1,
      id: matchId,
      h: homeTeam.name,
      g: awayTeam.name,
      state: status,
    }),

  headerClass: styles.header!,
  Scoreboard: BasketballScoreboard,
  fromListed,
  LeagueTitle: BasketballLeagueTitle,
  FoldedScore: BasketballFoldedScore,
  // Built on each call, for the same reason as the tabs' titles.
  mediaTitles: () => ({ animation: texts().maDeBaAnimation, video: texts().maDeBaVideoLive }),
}
