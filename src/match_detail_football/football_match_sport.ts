/*
 * Describes football to the shared match detail page in a single object. The page gets from it a
 * neutral summary of the football header, the tabs with their conditions, the components of the
 * header and the addresses for animation and sharing. Match statuses are sorted into two lists
 * near the top, from which the summary derives whether a match is settled and whether it has been
 * played. Texts are read through functions, at the moment they are needed.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { footballMatches } from '#/match/football_matches.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import { CatTab, ChatTab, InformationTab, VipTab } from '#/match_detail/page/shared_tabs.tsx'
import {
  FootballFoldedScore,
  FootballLeagueTitle,
  FootballScoreboard,
} from '#/match_detail_football/header/football_scoreboard.tsx'
import { fromListed } from '#/match_detail_football/header/listed_match.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { teamPicturePath, teamPictureUrl } from '#/match_detail_football/header/use_football_teams.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import {
  footballAnalysisSections,
  footballEventSections,
} from '#/match_detail_football/sections/football_sections.ts'
import { IMatchDetailFootballService } from '#/match_detail_football/service/match_detail_football_service.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import styles from './header/football_scoreboard.module.css'

/**
 * These four views are imported dynamically, so that their code stays out of this module; a static
 * import of one of them here would undo that. `then` picks the named export out of the loaded
 * file.
 */
const AnalysisWidget = lazyScreen(() =>
  import('./analysis/analysis_widget.tsx').then((file) => file.AnalysisWidget),
)
const EventWidget = lazyScreen(() => import('./live/event_widget.tsx').then((file) => file.EventWidget))
const MatchDetailOddsPage = lazyScreen(() =>
  import('./odds/match_detail_odds_page.tsx').then((file) => file.MatchDetailOddsPage),
)
const LineupView = lazyScreen(() => import('./lineup/lineup_view.tsx').then((file) => file.LineupView))

const { postpone, cut, pending, cancel, end, interrupt, notStarted } = FootballMatchStatus
/**
 * Typed as plain numbers so that `includes` accepts the `number` given to `isSettled`. `interrupt`
 * is left out: such a match does not count as finished.
 */
const settled: readonly number[] = [postpone, cut, pending, cancel, end]
/** Whether a match with this status is finished for good. */
export const isSettled = (status: number): boolean => settled.includes(status)
/**
 * Not the opposite of `settled`. A match at `end` is settled and has played, one at `postpone` is
 * settled without having played, and one at `interrupt` is neither.
 */
const withoutEvents: readonly FootballMatchStatus[] = [postpone, interrupt, cut, pending, cancel, notStarted]

/**
 * A function, because a constant would keep the language that was set when the module loaded.
 */
const texts = () => currentTexts(footballPageTexts)
const { live, analysis, odds, guess, information, cat, vip, chat, lineup } = MatchDetailTabType

export const footballMatchSport: MatchSport<MatchBaseModel> = {
  matches: footballMatches,
  remote: IMatchDetailFootballService,
  headerPauseMs: 4000,
  // The match part carries the logos as paths, whereas `homePicture` is a full URL. One of the
  // three source flags is enough for `hasVideo`, but the second alone decides `isExternalVideo`:
  // with just the second set both are true, with just the first the video is not external.
  summary: (header, scheduleId) => ({
    match: {
      sportsType: SportsType.football,
      scheduleId,
      leagueId: header.leagueId,
      leagueName: header.leagueName,
      matchTime: header.matchTime,
      matchStatus: header.matchStatus,
      homeName: header.homeName,
      awayName: header.awayName,
      homeLogo: teamPicturePath(header.homeLogo),
      awayLogo: teamPicturePath(header.awayLogo),
      homeScore: header.homeScore,
      awayScore: header.awayScore,
    },
    homePicture: teamPictureUrl(header.homeLogo),
    hasAnimation: header.hasAnimation,
    hasVideo: header.liveSourceFlag1 || header.liveSourceFlag2 || header.liveSourceFlag3,
    isExternalVideo: header.liveSourceFlag2,
    isNotStarted: header.matchStatus === notStarted,
    isSettled: isSettled(header.matchStatus),
    hasPlayed: !withoutEvents.includes(header.matchStatus),
  }),

  tabs: [
    {
      type: chat,
      role: 'chat',
      title: () => texts().maDeFoTabChat,
      // The condition comes from what the page knows about chat rooms, not from the header. Tabs
      // without `isOffered`, such as the live one, set no condition.
      isOffered: ({ hasChatRooms }) => hasChatRooms,
      isFilling: true,
      View: ChatTab,
    },
    {
      type: live,
      role: 'live',
      title: () => texts().maDeFoTabEvent,
      View: EventWidget,
      personalization: footballEventSections.page,
    },
    {
      type: lineup,
      title: () => texts().maDeFoTabLineup,
      // One of the three flags is enough, so a predicted lineup opens the tab before there is an
      // official one.
      isOffered: ({ header }) => header.hasPredictedLineup || header.hasOfficialLineup || header.lineupFlagR,
      View: LineupView,
    },
    {
      type: analysis,
      role: 'analysis',
      title: () => texts().maDeFoTabAnalysis,
      View: AnalysisWidget,
      personalization: footballAnalysisSections.page,
    },
    {
      type: odds,
      title: () => texts().maDeFoTabOdds,
      // Depends on a switch of the app and not on the match, as for the VIP tab.
      isOffered: ({ control }) => control.isOpenOddsTrend,
      View: MatchDetailOddsPage,
    },
    {
      type: information,
      // `guess` has no entry of its own in this list; its type is attached to this tab.
      title: () => texts().maDeFoTabInformation,
      guessType: guess,
      View: InformationTab,
      openedEvent: UmengEventType.ANALYSIS_FOOTBALL_TAB_INFO,
    },
    {
      type: cat,
      role: 'cat',
      title: () => texts().maDeFoTabCat,
      isOffered: ({ hasCat }) => hasCat,
      View: CatTab,
    },
    {
      type: vip,
      title: () => texts().maDeFoTabVip,
      isOffered: ({ control }) => control.isOpenVip,
      View: VipTab,
    },
  ],
  route: (matchId) => new FootballMatchDetail({ matchId }),

  // Names and status are copied into the query when the address is built, so a later change of
  // status needs a new call.
  animationUrl: ({ homeName, awayName, matchStatus }, matchId, is3D) =>
    getMarkUri(HttpRequestUrlType.txt, is3D ? '/api3d/flash.html' : '/api2/flash.html', {
      fromKind: 1,
      fromApp: 'android',
      id: matchId,
      h: homeName,
      g: awayName,
      state: matchStatus,
      sw: 1,
    }),

  headerClass: styles.header!,
  Scoreboard: FootballScoreboard,
  fromListed,
  LeagueTitle: FootballLeagueTitle,
  FoldedScore: FootballFoldedScore,
  mediaTitles: () => ({ animation: texts().maDeFoAnimateLive, video: texts().maDeFoVideoLive }),
  // League `Cup` with `Reds` and `Blues` gives the title `Cup Reds vs Blues`, and a match id of 7
  // makes the path end in `7.htm`.
  shared: ({ leagueName, homeName, awayName }, matchId) => ({
    title: `${leagueName} ${homeName} vs ${awayName}`,
    url: getMarkUri(HttpRequestUrlType.m, `/Analy/Analysis2/${matchId}.htm`),
  }),
}
