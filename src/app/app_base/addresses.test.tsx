/*
 * Pins the addresses of the app's pages in both directions. In the first table an address stands
 * beside a page object: the page must write exactly that address, and the address must be read
 * back as an equal page. The second table gives `fromJson` queries with missing, unknown or
 * malformed arguments and states what is left of them, or that reading fails. In both, `RoutePage`
 * takes the arguments out of the address and the page type turns them into typed values. A page
 * that gets a new argument needs a row here that contains it.
 */
import { expect, test } from 'vitest'
import { Home, Welcome } from '#/app/app_base/router.tsx'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { CommunityMain, CommunityPublishTopic, CommunityTopicEdit } from '#/forum/routes.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { type RouterPage, RouterPageExt, type RouterPageType } from '#/framework/vq_router2/router_page.ts'
import { GuessMain, GuessSearchUser } from '#/guess/routes.ts'
import { GuessMainPageType } from '#/guess/type/guess_main_page_type.ts'
import { HubNewsDetail } from '#/hub/routes.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import {
  MatchDatabaseBasketballLeagueResult,
  MatchDatabaseBasketballSearchResult,
} from '#/match_database_basketball/routes.ts'
import {
  MatchDatabaseFootballCountryResult,
  MatchDatabaseFootballLeagueResult,
  MatchDatabaseFootballSearchResult,
} from '#/match_database_football/routes.ts'
import {
  MatchScoreBasketballLiveLeagueFilter,
  MatchScoreBasketballLiveOddsCompanySelect,
  MatchScoreBasketballMatchFollowQuery,
  MatchScoreBasketballQueryLeagueFilter,
  MatchScoreBasketballScheduleLeagueFilter,
  MatchScoreBasketballScheduleList,
} from '#/match_score_basketball/routes.ts'
import {
  MatchScoreFootballLiveOddsCompanySelect,
  MatchScoreFootballMatchFollowQuery,
  MatchScoreFootballScheduleList,
} from '#/match_score_football/routes.ts'
import {
  AccountLogin,
  ELogin,
  ForgetPassword,
  MyBlacklist,
  MyFollow,
  PersonalFile,
  PreferenceSetting,
  QQLogin,
  QrCodeScanner,
  ScanLoginConfirm,
  VisitorLogin,
  WechatLogin,
  WeiboLogin,
} from '#/member/routes.ts'
import { Comment, SenderMessage, SenderMessageSetting } from '#/message/routes.ts'
import { CatDetail, CatMain } from '#/pages/cat.ts'
import {
  CommunityTopicDetail,
  MatchDetailsTopic,
  MyPublishTopic,
  PersonalHomePage,
  PlateDetail,
} from '#/pages/forum.ts'
import { GuessUserHome, MyGuess } from '#/pages/guess.ts'
import { BallHubMain } from '#/pages/hub.ts'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'
import {
  MatchDatabaseBasketballDatabaseMain,
  MatchDatabaseBasketballDetailMain,
} from '#/pages/match_database_basketball.ts'
import {
  MatchDatabaseFootballDatabaseMain,
  MatchDatabaseFootballDetailMain,
  MatchDatabaseFootballPlayerInfo,
} from '#/pages/match_database_football.ts'
import {
  BasketballMatchDetail,
  BasketballTeamMain,
  BasketballTextLive,
  BasketbalOddsDetails,
} from '#/pages/match_detail_basketball.ts'
import {
  FootballCornerOddsDetail,
  FootballJcOddsDetail,
  FootballMatchDetail,
  FootballMatchProbability,
  FootballSBOddsDetail,
  FootballTeamHomePage,
  FootballTextLive,
} from '#/pages/match_detail_football.ts'
import { MatchScoreScoreMain, MatchScoreSettingMain } from '#/pages/match_score.ts'
import {
  BasketballPushMyFollow,
  BasketballTodayHotLeagues,
  MatchScoreBasketballGoalLayout,
  MatchScoreBasketballScoreMain,
  MatchScoreBasketballSetting,
} from '#/pages/match_score_basketball.ts'
import {
  FootballPushMyFollow,
  FootballTodayHotLeagues,
  MatchScoreFootballGoalLayout,
  MatchScoreFootballScoreMain,
  MatchScoreFootballSetting,
} from '#/pages/match_score_football.ts'
import {
  BindPhone,
  Feedback,
  IdentifyVerification,
  Login,
  MineMain,
  MyPublish,
  Report,
} from '#/pages/member.ts'
import { MessageMain } from '#/pages/message.ts'
import { PlanAuthorHome } from '#/pages/plan.ts'
import {
  PiazzaMain,
  ProspectAuthorHome,
  ProspectMatchInformation,
  ProspectMyPublish,
  ProspectSearch,
} from '#/pages/prospect.ts'
import { HttpProxySetting } from '#/pages/setting.ts'
import { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { PlayPeriod } from '#/pages/type/play_period.ts'
import {
  CheckIn,
  CouponPay,
  MatchDetailVip,
  MoneyExchangeDetail,
  MyCoupon,
  PayedRecord,
  Recharge,
} from '#/pages/wallet.ts'
import { LoadingStyle, Web } from '#/pages/web.ts'
import { PlanDetail, PlanMain } from '#/plan/routes.ts'
import { ProspectMain } from '#/prospect/routes.ts'
import { Gallery } from '#/ui/gallery/router.tsx'
import {
  MatchScoreBasketballFloatingScore,
  MatchScoreFootballFloatingScore,
} from '#/ui/view/floating_window/match_floating_score.ts'
import { ExpiredCoupon, MoneyExchange, RechargeGeneral } from '#/wallet/routes.ts'

/**
 * The offset is written out, so the instant doesn't depend on the time zone of the machine that
 * runs the test. An address carries a date as milliseconds since the Unix epoch: 13:00 at +08:00
 * is 05:00 UTC, which comes to 1704430800000 for this day. The number appears as `beginTime` in
 * the address of the basketball schedule's league filter, and as `matchTime` within the addresses
 * of both floating scores. Whoever changes the date must change it in these three rows too.
 */
const beginTime = new Date('2024-01-05T13:00:00+08:00')
/**
 * A list of objects travels as one JSON text in a single argument. The name has a space and an
 * ampersand on purpose of the check: unescaped, the ampersand would end the argument in the middle
 * of the JSON. It becomes `NBA%20%26%201`, with `%20` and not a plus sign for the space.
 * `fullName` and `leagueColor` are left out here but stand in the address as `null`, at fixed
 * places between the other members. The page read from that address must still equal one that was
 * built without them.
 */
const leagues = [{ id: 1, shortName: 'NBA & 1', isHot: true, count: 3 }]
/**
 * Serves the football and the basketball row alike, which is why both addresses contain
 * `sportsType` 1: the page writes the match as it is given and puts in no sport of its own. The
 * logos and `awayScore` are missing and are written as `null`, while `homeScore` is written as 2,
 * so a score on one side doesn't need one on the other. `leagueName` shows that Chinese text
 * inside the JSON is escaped as UTF-8 bytes, three for a character: `英` becomes `%E8%8B%B1`.
 */
const match = {
  sportsType: SportsType.football,
  scheduleId: 7,
  leagueId: 36,
  leagueName: '英超',
  matchTime: beginTime,
  matchStatus: 1,
  homeName: 'Leeds',
  awayName: 'Hull',
  homeScore: 2,
}

/**
 * Servers, web pages and other programs open the app's pages by these addresses. None may change, not even by a letter.
 */
test.each<[string, RouterPage]>([
  ['/welcome', new Welcome()],
  ['/home', new Home()],
  ['/httpproxysetting', new HttpProxySetting()],
  ['/gallery', new Gallery()],

  ['/login', new Login()],
  [
    '/login?returnUrl=%2Fweb%3Furl%3Dhttps%253A%252F%252Fh%252F',
    new Login({ returnUrl: '/web?url=https%3A%2F%2Fh%2F' }),
  ],
  ['/accountlogin?returnUrl=%2Fhome', new AccountLogin({ returnUrl: '/home' })],
  ['/elogin', new ELogin()],
  ['/visitorlogin', new VisitorLogin()],
  ['/wechatlogin', new WechatLogin()],
  ['/qqlogin', new QQLogin()],
  ['/weibologin', new WeiboLogin()],
  ['/forgetpassword?title=%E4%BF%AE%E6%94%B9%E5%AF%86%E7%A0%81', new ForgetPassword({ title: '修改密码' })],
  ['/personalfile', new PersonalFile()],
  ['/bindphone', new BindPhone()],
  ['/identifyverification', new IdentifyVerification()],
  ['/feedback', new Feedback()],
  ['/preferencesetting', new PreferenceSetting()],
  ['/myfollow', new MyFollow()],
  ['/myblacklist', new MyBlacklist()],
  ['/mypublish', new MyPublish()],
  ['/qrcodescanner?prefix=kairon', new QrCodeScanner({ prefix: 'kairon' })],
  ['/scanloginconfirm?ticket=T1', new ScanLoginConfirm({ ticket: 'T1' })],
  ['/recharge', new Recharge()],
  ['/rechargegeneral', new RechargeGeneral()],
  ['/mycoupon', new MyCoupon()],
  ['/expiredcoupon', new ExpiredCoupon()],
  ['/moneyexchange', new MoneyExchange()],
  ['/moneyexchangedetail', new MoneyExchangeDetail()],
  ['/payedrecord', new PayedRecord()],
  ['/checkin', new CheckIn()],
  [
    '/couponpay?project=6&fun=1&id=1&yuanbao=24.0',
    new CouponPay({ project: CouponProject.vip, fun: CouponFun.query, id: 1, yuanbao: 24 }),
  ],
  ['/myguess', new MyGuess()],
  ['/guessmain?defaultPageType=3', new GuessMain({ defaultPageType: GuessMainPageType.ranking })],
  ['/guesssearchuser', new GuessSearchUser()],
  [
    '/guessuserhome?userId=123&defaultSportsType=2',
    new GuessUserHome({ userId: 123, defaultSportsType: SportsType.basketball }),
  ],
  ['/planmain', new PlanMain()],
  ['/plandetail?planId=123', new PlanDetail({ planId: 123 })],
  ['/planauthorhome?authorId=5', new PlanAuthorHome({ authorId: 5 })],
  ['/prospectmypublish', new ProspectMyPublish()],
  ['/mypublishtopic', new MyPublishTopic()],
  ['/communitymain', new CommunityMain()],
  ['/communitytopicdetail?id=25', new CommunityTopicDetail({ id: 25 })],
  ['/communitytopicedit?topicId=25', new CommunityTopicEdit({ topicId: 25 })],
  ['/communitypublishtopic', new CommunityPublishTopic()],
  ['/communitypublishtopic?ballPubId=0', new CommunityPublishTopic({ ballPubId: 0 })],
  ['/platedetail?plateId=3', new PlateDetail({ plateId: 3 })],
  ['/personalhomepage?userId=1001', new PersonalHomePage({ userId: 1001 })],
  [
    '/matchdetailstopic?sportsType=2&scheduleId=7',
    new MatchDetailsTopic({ sportsType: SportsType.basketball, scheduleId: 7 }),
  ],
  ['/messagemain', new MessageMain()],
  ['/sendermessage?channelId=25', new SenderMessage({ channelId: 25 })],
  ['/sendermessagesetting?channelId=25', new SenderMessageSetting({ channelId: 25 })],
  ['/comment', new Comment()],
  ['/hubnewsdetail?newsId=12', new HubNewsDetail({ newsId: 12 })],
  ['/report?kind=7&id=9007199254740993', new Report({ kind: 7, id: 9007199254740993n })],
  ['/prospectsearch', new ProspectSearch()],
  ['/prospectmain', new ProspectMain()],
  [
    '/prospectauthorhome?authorTagId=12345&isFromChatRoom=false',
    new ProspectAuthorHome({ authorTagId: 12345, isFromChatRoom: false }),
  ],

  ['/minemain', new MineMain()],
  ['/piazzamain', new PiazzaMain()],
  ['/catmain', new CatMain()],
  ['/ballhubmain', new BallHubMain()],

  ['/web?url=https%3A%2F%2Fh%2Fa%3Fb%3D1%26c%3Dd%20e', new Web({ url: 'https://h/a?b=1&c=d e' })],
  [
    '/web?url=%2FCouponStore&title=%E5%95%86%E5%9F%8E&isNoAppBar=true&isAppBarClean=false&isHasStatusBar=true&isImmediateClose=true&isDisableToken=true&isDisableGesturePop=true&loadingStyle=2',
    new Web({
      url: '/CouponStore',
      title: '商城',
      isNoAppBar: true,
      isAppBarClean: false,
      isHasStatusBar: true,
      isImmediateClose: true,
      isDisableToken: true,
      isDisableGesturePop: true,
      loadingStyle: LoadingStyle.progress,
    }),
  ],

  ['/matchscorescoremain', new MatchScoreScoreMain()],
  ['/matchscoresettingmain', new MatchScoreSettingMain()],

  [
    '/matchscorefootballscoremain?isDisableTitle=true',
    new MatchScoreFootballScoreMain({ isDisableTitle: true }),
  ],
  [
    '/matchscorefootballsetting?isDisableTitle=false',
    new MatchScoreFootballSetting({ isDisableTitle: false }),
  ],
  [
    '/matchscorefootballliveoddscompanyselect?defaultSelectedCompanyId=3',
    new MatchScoreFootballLiveOddsCompanySelect({ defaultSelectedCompanyId: 3 }),
  ],
  ['/matchscorefootballmatchfollowquery', new MatchScoreFootballMatchFollowQuery()],
  [
    '/matchscorefootballmatchfollowquery?highlightScheduleIds=%5B5%2C7%5D',
    new MatchScoreFootballMatchFollowQuery({ highlightScheduleIds: [5, 7] }),
  ],
  [
    '/matchscorefootballschedulelist?defaultScheduleListType=4',
    new MatchScoreFootballScheduleList({ defaultScheduleListType: FootballScheduleListType.jc }),
  ],
  ['/matchscorefootballgoallayout', new MatchScoreFootballGoalLayout()],
  ['/footballpushmyfollow', new FootballPushMyFollow()],
  ['/footballtodayhotleagues', new FootballTodayHotLeagues()],
  [
    '/matchscorefootballfloatingscore?match=%7B%22sportsType%22%3A1%2C%22scheduleId%22%3A7%2C%22leagueId%22%3A36%2C%22leagueName%22%3A%22%E8%8B%B1%E8%B6%85%22%2C%22matchTime%22%3A1704430800000%2C%22matchStatus%22%3A1%2C%22homeName%22%3A%22Leeds%22%2C%22awayName%22%3A%22Hull%22%2C%22homeLogo%22%3Anull%2C%22awayLogo%22%3Anull%2C%22homeScore%22%3A2%2C%22awayScore%22%3Anull%7D',
    new MatchScoreFootballFloatingScore({ match }),
  ],

  [
    '/matchscorebasketballscoremain?isDisableTitle=true',
    new MatchScoreBasketballScoreMain({ isDisableTitle: true }),
  ],
  [
    '/matchscorebasketballsetting?isDisableTitle=false',
    new MatchScoreBasketballSetting({ isDisableTitle: false }),
  ],
  [
    '/matchscorebasketballliveoddscompanyselect?defaultSelectedCompanyId=3',
    new MatchScoreBasketballLiveOddsCompanySelect({ defaultSelectedCompanyId: 3 }),
  ],
  [
    '/matchscorebasketballmatchfollowquery?highlightScheduleIds=%5B5%2C7%5D',
    new MatchScoreBasketballMatchFollowQuery({ highlightScheduleIds: [5, 7] }),
  ],
  [
    '/matchscorebasketballliveleaguefilter?defaultScheduleListType=3&defaultSelectedLeagueIds=%5B%5D',
    new MatchScoreBasketballLiveLeagueFilter({
      defaultScheduleListType: BasketballScheduleListType.jc,
      defaultSelectedLeagueIds: [],
    }),
  ],
  [
    '/matchscorebasketballscheduleleaguefilter?beginTime=1704430800000&defaultScheduleListType=6&defaultSelectedLeagueIds=%5B1%2C5%5D',
    new MatchScoreBasketballScheduleLeagueFilter({
      beginTime,
      defaultScheduleListType: BasketballScheduleListType.custom,
      defaultSelectedLeagueIds: [1, 5],
    }),
  ],
  [
    '/matchscorebasketballqueryleaguefilter?leagues=%5B%7B%22id%22%3A1%2C%22shortName%22%3A%22NBA%20%26%201%22%2C%22fullName%22%3Anull%2C%22isHot%22%3Atrue%2C%22leagueColor%22%3Anull%2C%22count%22%3A3%7D%5D',
    new MatchScoreBasketballQueryLeagueFilter({ leagues }),
  ],
  [
    '/matchscorebasketballschedulelist?defaultScheduleListType=3',
    new MatchScoreBasketballScheduleList({ defaultScheduleListType: BasketballScheduleListType.jc }),
  ],
  [
    '/matchscorebasketballschedulelist?defaultScheduleListType=3&defaultLeagueFilter=%5B1%5D',
    new MatchScoreBasketballScheduleList({
      defaultScheduleListType: BasketballScheduleListType.jc,
      defaultLeagueFilter: [1],
    }),
  ],
  ['/matchscorebasketballgoallayout', new MatchScoreBasketballGoalLayout()],
  ['/basketballpushmyfollow', new BasketballPushMyFollow()],
  ['/basketballtodayhotleagues', new BasketballTodayHotLeagues()],
  [
    '/matchscorebasketballfloatingscore?match=%7B%22sportsType%22%3A1%2C%22scheduleId%22%3A7%2C%22leagueId%22%3A36%2C%22leagueName%22%3A%22%E8%8B%B1%E8%B6%85%22%2C%22matchTime%22%3A1704430800000%2C%22matchStatus%22%3A1%2C%22homeName%22%3A%22Leeds%22%2C%22awayName%22%3A%22Hull%22%2C%22homeLogo%22%3Anull%2C%22awayLogo%22%3Anull%2C%22homeScore%22%3A2%2C%22awayScore%22%3Anull%7D',
    new MatchScoreBasketballFloatingScore({ match }),
  ],

  ['/footballmatchdetail?matchId=7', new FootballMatchDetail({ matchId: 7 })],
  [
    '/footballmatchdetail?matchId=7&informationTab=4',
    new FootballMatchDetail({ matchId: 7, informationTab: MatchInformationTabType.forum }),
  ],
  [
    '/footballmatchdetail?matchId=7&defaultTab=3&defaultOddsType=2',
    new FootballMatchDetail({
      matchId: 7,
      defaultTab: MatchDetailTabType.odds,
      defaultOddsType: OddsType.overUnder,
    }),
  ],
  [
    '/footballjcoddsdetail?matchId=7&oddsType=0',
    new FootballJcOddsDetail({ matchId: 7, oddsType: FootballJcOddsType.rf }),
  ],
  [
    '/footballsboddsdetail?matchId=7&oddsType=1&companyId=3',
    new FootballSBOddsDetail({ matchId: 7, oddsType: OddsType.asian, companyId: 3 }),
  ],
  [
    '/footballsboddsdetail?matchId=7&oddsType=4&companyId=3',
    new FootballSBOddsDetail({ matchId: 7, oddsType: OddsType.europe, companyId: 3 }),
  ],
  [
    '/footballcorneroddsdetail?matchId=7&oddsType=2&companyId=8',
    new FootballCornerOddsDetail({ matchId: 7, oddsType: OddsType.overUnder, companyId: 8 }),
  ],
  ['/basketballmatchdetail?matchId=7', new BasketballMatchDetail({ matchId: 7 })],
  [
    '/basketballmatchdetail?matchId=7&initialType=0&defaultOddsType=2',
    new BasketballMatchDetail({
      matchId: 7,
      initialType: BasketballMatchDetailTabType.live,
      defaultOddsType: OddsType.overUnder,
    }),
  ],
  ['/footballtextlive?matchId=7', new FootballTextLive({ matchId: 7 })],
  ['/footballmatchprobability?matchId=7', new FootballMatchProbability({ matchId: 7 })],
  ['/basketballtextlive?matchId=7', new BasketballTextLive({ matchId: 7 })],
  [
    '/basketbaloddsdetails?matchId=7&oddsType=3&companyId=3&initialPlayPeriod=2',
    new BasketbalOddsDetails({
      matchId: 7,
      oddsType: OddsType.europe,
      companyId: 3,
      initialPlayPeriod: PlayPeriod.half,
    }),
  ],

  ['/footballteamhomepage?teamId=19&matchId=7', new FootballTeamHomePage({ teamId: 19, matchId: 7 })],
  ['/basketballteammain?teamId=19', new BasketballTeamMain({ teamId: 19 })],
  ['/catdetail?scheduleId=7', new CatDetail({ scheduleId: 7 })],
  [
    '/prospectmatchinformation?sportsType=1&scheduleId=7',
    new ProspectMatchInformation({ sportsType: SportsType.football, scheduleId: 7 }),
  ],
  [
    '/matchdetailvip?sportsType=2&scheduleId=7',
    new MatchDetailVip({ sportsType: SportsType.basketball, scheduleId: 7 }),
  ],

  ['/matchdatabasefootballdetailmain?leagueId=36', new MatchDatabaseFootballDetailMain({ leagueId: 36 })],
  ['/matchdatabasefootballplayerinfo?playerId=7', new MatchDatabaseFootballPlayerInfo({ playerId: 7 })],
  ['/matchdatabasebasketballdetailmain?leagueId=1', new MatchDatabaseBasketballDetailMain({ leagueId: 1 })],
  [
    `/matchdatabasefootballcountryresult?continentName=${encodeURIComponent('欧洲')}&continentId=1`,
    new MatchDatabaseFootballCountryResult({ continentName: '欧洲', continentId: 1 }),
  ],
  [
    `/matchdatabasefootballleagueresult?countryName=${encodeURIComponent('英格兰')}&countryId=1`,
    new MatchDatabaseFootballLeagueResult({ countryName: '英格兰', countryId: 1 }),
  ],
  [
    `/matchdatabasebasketballleagueresult?countryName=${encodeURIComponent('美国')}&countryId=15`,
    new MatchDatabaseBasketballLeagueResult({ countryName: '美国', countryId: 15 }),
  ],
  ['/matchdatabasefootballsearchresult?keyword=a', new MatchDatabaseFootballSearchResult({ keyword: 'a' })],
  [
    '/matchdatabasebasketballsearchresult?keyword=a',
    new MatchDatabaseBasketballSearchResult({ keyword: 'a' }),
  ],
  ['/matchdatabasefootballdatabasemain', new MatchDatabaseFootballDatabaseMain()],
  ['/matchdatabasebasketballdatabasemain', new MatchDatabaseBasketballDatabaseMain()],
  [
    '/matchdatabaseleagueselect?defaultSportsType=2',
    new MatchDatabaseLeagueSelect({ defaultSportsType: SportsType.basketball }),
  ],
  [
    '/matchdatabaseleagueselect?defaultSportsType=1&defaultLeagueSelectPageType=2',
    new MatchDatabaseLeagueSelect({
      defaultSportsType: SportsType.football,
      defaultLeagueSelectPageType: LeagueSelectPageType.mark,
    }),
  ],
])('%s', (address, page) => {
  // Compares whole strings, so the order of the arguments and the case of their letters count as
  // well. An argument that wasn't given leaves no trace, but `0`, `false` and an empty list are
  // values and must be written, as in `ballPubId=0`, `isFromChatRoom=false` and `%5B%5D`. The
  // coins of `CouponPay` keep a decimal place, 24 being written as `24.0`. The number for an enum
  // value can depend on the page: `OddsType.europe` is 4 for `FootballSBOddsDetail` and 3 for
  // `BasketbalOddsDetails`.
  expect(RouterPageExt.route(page)).toBe(address)
  // A row holds an instance only, so the class with the static `fromJson` is reached through
  // `constructor`. TypeScript knows that member merely as a `Function`, hence the cast by way of
  // `unknown`, which checks nothing. A row must therefore contain a real instance made with `new`:
  // a plain object with the same members has `Object` as its constructor, which has no `fromJson`,
  // and the next line would fail for that reason instead of for a wrong address.
  const Page = page.constructor as unknown as RouterPageType<RouterPage>
  // An address holds nothing but text, so this shows that numbers, booleans, dates, enums and
  // lists get their types back. Two rows are easy to break. The `id` of `Report` is
  // 9007199254740993, one more than 2 to the power of 53; read as a `number` it would turn into
  // 9007199254740992, so it must stay a `bigint`. The `returnUrl` of `Login` is itself an address
  // with an escaped argument and must be unescaped exactly once: `%253A` becomes `%3A`, not a
  // colon.
  expect(Page.fromJson(new RoutePage(address).arguments ?? {})).toEqual(page)
})

// The last column lists the arguments that remain; `undefined` means that reading must throw. The
// rules differ from page to page and even between arguments of one page. `FootballMatchDetail`
// drops a `defaultTab` of 12 and a `defaultOddsType` of `asian`, yet throws for a
// `defaultOddsType` of 9. A `companyId` of `x` is dropped by `FootballSBOddsDetail` but makes
// `BasketbalOddsDetails` throw. `CouponPay` turns an unknown `project` of 9 into 0 but throws when
// `project` is missing. So a change to a shared reader of arguments may suit one row and break
// another.
test.each([
  ['?matchId=7&defaultTab=12', FootballMatchDetail, { matchId: 7 }],
  ['?matchId=7&defaultTab=odds&defaultOddsType=asian', FootballMatchDetail, { matchId: 7 }],
  ['?matchId=7&defaultOddsType=9', FootballMatchDetail, undefined],
  ['?matchId=first', FootballMatchDetail, undefined],
  ['?matchId=7&oddsType=5&companyId=x&isHalf=1', FootballSBOddsDetail, { matchId: 7, isHalf: false }],
  ['?matchId=7&oddsType=3', FootballSBOddsDetail, { matchId: 7, oddsType: OddsType.europe }],
  ['?matchId=7&oddsType=4', FootballCornerOddsDetail, undefined],
  ['?matchId=7&initialType=99', BasketballMatchDetail, { matchId: 7 }],
  ['', BasketballMatchDetail, undefined],
  ['?matchId=7', BasketbalOddsDetails, { matchId: 7 }],
  ['?matchId=7&initialPlayPeriod=9', BasketbalOddsDetails, { matchId: 7 }],
  ['?matchId=7&companyId=x', BasketbalOddsDetails, undefined],
  ['?defaultScheduleListType=9', MatchScoreFootballScheduleList, undefined],
  ['', MatchScoreBasketballScheduleList, undefined],
  ['?defaultScheduleListType=1&defaultLeagueFilter=5', MatchScoreBasketballScheduleList, undefined],
  ['?isDisableTitle=1', MatchScoreFootballSetting, { isDisableTitle: false }],
  ['?kind=7&id=', Report, undefined],
  ['?project=9&fun=9&id=1&yuanbao=0.5', CouponPay, { project: 0, fun: 0, id: 1, yuanbao: 0.5 }],
  ['?fun=1&id=1&yuanbao=24.0', CouponPay, undefined],
  ['?newsId=first', HubNewsDetail, undefined],
  ['', SenderMessage, undefined],
  ['?sportsType=3&scheduleId=7', MatchDetailsTopic, undefined],
  ['', Web, undefined],
  ['?url=a&loadingStyle=3', Web, undefined],
])('the arguments %s', (query, Page: RouterPageType<RouterPage>, page) => {
  // Wrapped in a function because `toThrow` has to make the call itself: an error thrown earlier
  // would end the test before `expect` could catch it. The queries have no path in front, since
  // the page type is given by the row and the path plays no part in reading. The empty object
  // matters for the rows with an empty query: `fromJson` then gets an object without members, so
  // `SenderMessage` has to fail over its missing `channelId` and not over a missing argument
  // object.
  const read = () => Page.fromJson(new RoutePage(query).arguments ?? {})
  // The spread compares the page's own members, without what its prototype holds. `toEqual` passes
  // over members that are `undefined`, so a row needn't name the arguments that were dropped: `{
  // matchId: 7 }` also fits a page whose `defaultTab` is `undefined`. A member that got another
  // value must be named, such as `isHalf: false`, which is what `isHalf=1` is read as; the text
  // `1` doesn't count as true. For a row without a page any error will do, as neither its type nor
  // its message is compared.
  if (page) expect({ ...read() }).toEqual(page)
  else expect(read).toThrow()
})
