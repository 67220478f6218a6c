/*
 * Plays ways through the app while one request stays unanswered, and checks that the user soon
 * gets what they came for or a message about the failure, and gets there in the end. The table of
 * journeys is plain data: the loop at the bottom makes one test of each pair of journey and
 * request. Such a test sets up its listeners and the clock, tells the local servers which path to
 * hang, walks the journey and then lets the time pass in steps. The same table yields the list of
 * known requests, so a request to the servers that no journey tries fails the test too.
 */
import { expect, type Locator, type Page, type Request } from '@playwright/test'
import { wait } from '#/framework/vq/wait.ts'
import { installClock } from './app_clock.ts'
import { test } from './journey.ts'
import { codePicture, openLoggedIn, readPicture } from './log_in.ts'
import { bigMatch, matchesOf, type Sport, somePlan } from './matches.ts'
import { openApp } from './open_app.ts'

/** A way through the app. It is walked once for each of its requests, and each time that request stays unanswered. */
interface Journey {
  /** The paths of the requests, without the type of the server. "*" stands for anything. */
  readonly requests: readonly string[]
  /**
   * Has to lead to each path in `requests`, since the test fails if the chosen one isn't sent
   * during the walk or in about 20 s after it. The test calls it with the page alone, so further
   * parameters of a helper used here need defaults.
   */
  walk(page: Page): Promise<void>
  /** What the user wants to see in the end. */
  goal(page: Page): Locator
  /** The user's second try, where the app doesn't try again by itself. */
  again?(page: Page): Promise<void>
  /** Whether the user scrolls to find it. */
  scrolls?: boolean
}

/**
 * Without `exact`, Playwright looks for a part of the name and ignores case. "关注" would then also
 * find a tab called "关注 1".
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
/**
 * The exact name matters on the login page: "登录" must not find "验证码登录", which contains it.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * A part of the name is enough here, so the app may add words around the given ones.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name })
/**
 * Finds a button with a decimal number in its name, for example "1.85". The pattern isn't
 * anchored, so "12.50" fits as well, by its part "2.50". Prices come with the odds, so their
 * presence shows more than an empty list would.
 */
const prices = (page: Page) => page.getByRole('button', { name: /\d\.\d\d/ }).first()
/**
 * The star belongs to the name on the button, hence the backslash. `first()` is needed because a
 * locator that finds several elements makes `isVisible()` and `click()` throw.
 */
const bookmaker = (page: Page) => page.getByRole('button', { name: /^Crow\*/ }).first()
/** The first row of a table, below its head. */
const change = (page: Page) => page.getByRole('row').nth(1)
/** The first row of a long list. */
const firstRow = (page: Page) => page.locator('[data-index]:visible').first()
/**
 * The name of such a button starts with a date of three pairs of digits and a space, for example
 * "26-12-30 ". This tells the matches from the other buttons on a team's page.
 */
const teamMatch = (page: Page) => page.getByRole('button', { name: /^\d\d-\d\d-\d\d / }).first()
/**
 * Other sections may contain `bdi` elements too, so the search is first narrowed to sections with
 * this text.
 */
const recommendedPredictor = (page: Page) =>
  page.locator('section').filter({ hasText: '飞猜高手' }).locator('bdi').first()
/** The home page, which opens after a login. */
const home = (page: Page) => tab(page, '比分')

/** A late section appears when its place is out of sight, so that nothing moves under the user's eyes. */
async function scrollDownAndUp(page: Page): Promise<void> {
  // The wheel turns whatever lies under the mouse pointer. Hovering puts the pointer over the
  // content first, and also brings the last section into view.
  await page.locator('section').last().hover()
  // Equal distances down and up, so that the page ends near where it began and the function can be
  // called again and again.
  for (const distance of [2000, -2000]) {
    // Playwright returns from this before the scrolling has finished, which is why a pause follows
    // each turn.
    await page.mouse.wheel(0, distance)
    await wait(100)
  }
}

/**
 * Stops at the question that the app asks, so that one journey can look at the price in it and
 * `payForNewRecord` can confirm it.
 */
const startNewRecord = async (page: Page) => {
  await press(page, '菜单')
  await page.getByText('重置成绩').click()
}

/**
 * Goes through the menu again each time. As a second try it therefore doesn't rely on a dialog
 * from the first try still being open.
 */
const payForNewRecord = async (page: Page) => {
  await startNewRecord(page)
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
}

/**
 * The beginning shared by the logins by message and as a visitor. The return address is an encoded
 * "/", the home page, whose tab is the goal of both. `check()` leaves a box alone that is already
 * ticked.
 */
const startLogin = async (page: Page) => {
  await openApp(page, '/accountlogin?returnUrl=%2F')
  await page.getByRole('checkbox').check()
}
/**
 * Ends with the number filled in and no message sent. That is as far as the journey for the
 * picture goes; those that need a message call `sendMessage` next.
 */
async function startLoginByMessage(page: Page): Promise<void> {
  await startLogin(page)
  await press(page, '验证码登录')
  await field(page, '请输入手机号码').fill('13800000001')
}
/**
 * Reads the picture on each call instead of keeping its code. This lets the function serve as the
 * second try as well, when the page may show another picture.
 */
async function sendMessage(page: Page): Promise<void> {
  await readPicture(page)
  await press(page, '发送验证码')
}

/** The requests that the app sends at each start. */
const start = [
  '/servers.bin',
  '/Files/proto/SwitchConfig/*',
  '/Match/PushAndroid',
  '/phone/schedule_0_1.txt',
  '/phone/livechange.txt',
  '/phone/goal3.xml',
  '/phone/ch_goal3.xml',
  '/info/GetTopSclass',
  '/info/GetRecommendSchedules',
  '/Member/GetTicketAboutExpire',
  '/BallPub/WebSetting',
]

/**
 * The name and the path together form a test's title, which must be unique. A path may stand in
 * several journeys and is then tried in each, such as "/phone/zq/airlive". Entries like `goal:
 * prices` are read while this table is built, so helpers declared with `const` must stand above
 * it. The function declarations below it are hoisted and can stay there.
 */
const journeys: Readonly<Record<string, Journey>> = {
  'The start with the football list': {
    requests: start,
    walk: (page) => openApp(page),
    goal: prices,
  },
  'The basketball list': {
    requests: [
      '/phone/lqscore/schedule_0_1.txt',
      '/phone/lqscore/lqlivechange.txt',
      '/phone/odds/nbaGoal3.xml',
      '/phone/odds/ch_nbaGoal3.xml',
    ],
    async walk(page) {
      await openApp(page)
      await tab(page, '篮球').click()
    },
    goal: prices,
  },
  'Following a match': {
    requests: ['/Match/FocusMatch', '/flashdata/get'],
    async walk(page) {
      await openApp(page)
      await page.getByRole('button', { name: '关注赛事' }).first().click()
    },
    // The number is the count of followed matches. "关注1" and "关注 1" fit, "关注 12" doesn't, so the
    // goal also shows that a second try hasn't followed another match on top.
    goal: (page) => page.getByRole('tab', { name: /^关注 ?1$/ }),
    again: (page) => page.getByRole('button', { name: '关注赛事' }).first().click(),
  },
  'The page of a football match': {
    requests: [
      '/phone/txt/analysisheader/*',
      '/InfoCat/AnaylyMenu',
      '/bfmatch/api/analysis/live/hdlinks',
      '/chat/GetRoomsByMatchId',
    ],
    walk: (page) => openMatch(page, 'football'),
    goal: (page) => tab(page, '分析'),
  },
  'The page of a basketball match': {
    requests: ['/phone/txt/lqanalysisheader/*', '/phone/basketball/schedule.aspx'],
    walk: (page) => openMatch(page, 'basketball'),
    goal: (page) => tab(page, '统计'),
  },
  'What happened in a football match': {
    requests: ['/phone/zq/airlive', '/phone/BigData/cornerOddsDetail.aspx', '/phone/txt/football/txtlive/*'],
    // The same page as in the journey before last, but with requests that fill a part of it, so
    // the goal is a text from that part instead of a tab.
    walk: (page) => openMatch(page, 'football'),
    goal: (page) => page.getByText('事件', { exact: true }),
  },
  'What happened in a basketball match': {
    requests: ['/phone/lqteamtechnic.aspx', '/phone/lq/airlive', '/jsdata/tech/*'],
    walk: (page) => openMatch(page, 'basketball'),
    goal: (page) => page.getByText('比分信息'),
    scrolls: true,
  },
  'What two football teams did before': {
    requests: [
      '/phone/txt/zqanalysis/*',
      '/phone/txt/zqfreshanaly/*',
      '/phone/txt/zqanalysis_vsodds/*',
      '/phone/txt/zqanalysis_nearodds/*',
    ],
    walk: (page) => openMatch(page, 'football', '&defaultTab=2'),
    goal: (page) => page.getByText('近期战绩'),
    scrolls: true,
  },
  'How football matches with the same odds ended': {
    requests: ['/phone/txt/football/percent/*'],
    async walk(page) {
      const [match] = await matchesOf(page.request, 'football')
      await openApp(page, `/footballmatchprobability?matchId=${match!.id}`)
    },
    goal: (page) => page.getByRole('button', { name: '展示详细' }).first(),
  },
  'What two basketball teams did before': {
    requests: ['/phone/txt/lqanalysis/*', '/phone/txt/basketball/jcodds/*'],
    walk: (page) => openMatch(page, 'basketball', '&initialType=2'),
    goal: (page) => page.getByText('近期战绩'),
    scrolls: true,
  },
  'The commentary on a football match': {
    requests: ['/phone/txt/football/txtlive/*'],
    walk: (page) => openBigMatch(page, 'football', '', 'textlive'),
    goal: (page) => page.getByRole('article').first(),
  },
  'The commentary on a basketball match': {
    requests: ['/jsdata/txtlive/*'],
    walk: (page) => openBigMatch(page, 'basketball', '', 'textlive'),
    goal: (page) => page.getByRole('article').first(),
  },
  "A football match's line-up": {
    requests: ['/phone/zq/airlive', '/bfmatch/api/info/fb/perlineup'],
    // The goal is the heading of a predicted line-up, so the servers are told to have one for this
    // match. That must happen before the app opens and asks for it. `page.request` carries the
    // same "x-world" header as the page, so the change lands in this journey's own world.
    async walk(page) {
      const { id } = await bigMatch(page.request, 'football')
      await page.request.post(`/control/football/${id}?lineup=predicted`)
      await openApp(page, `/footballmatchdetail?matchId=${id}&defaultTab=9`)
    },
    goal: (page) => page.getByText('预测阵容'),
  },
  'What experts write about a match': {
    requests: ['/info/GetNewsByScheduleId'],
    walk: (page) => openBigMatch(page, 'football', '&defaultTab=5'),
    goal: (page) => page.getByRole('radio', { name: '前瞻' }),
  },
  'What bookmakers pay on a football match': {
    requests: ['/Phone/FBOddsData/MultiHandicap.aspx'],
    walk: (page) => openBigMatch(page, 'football', '&defaultTab=3'),
    goal: bookmaker,
  },
  'What all bookmakers pay on the winner of a football match': {
    requests: ['/1x2/*'],
    walk: (page) => openBigMatch(page, 'football', '&defaultTab=3&defaultOddsType=3'),
    goal: bookmaker,
  },
  'Other odds on a football match': {
    requests: ['/phone/FBOddsData/GeneralOdds.aspx', '/phone/FBOddsData/PenaltyCard.aspx'],
    async walk(page) {
      await openBigMatch(page, 'football', '&defaultTab=3')
      await page.getByText('其他', { exact: true }).click()
    },
    goal: (page) => page.getByText('入球数', { exact: true }),
  },
  'How the odds on a football match have moved': {
    requests: ['/phone/AnalyOddsDetail.aspx'],
    walk: (page) => openBigMatch(page, 'football', '&oddsType=1&companyId=3', 'sboddsdetail'),
    goal: change,
  },
  'How the odds on corners have moved': {
    requests: ['/phone/cornerdetail.aspx', '/phone/txt/lastcornersche/*'],
    walk: (page) => openBigMatch(page, 'football', '&oddsType=2&companyId=8', 'corneroddsdetail'),
    goal: change,
  },
  'What bookmakers pay on a basketball match': {
    requests: ['/Phone/BBOddsData/MultiHandicap.aspx'],
    walk: (page) => openBigMatch(page, 'basketball', '&initialType=3'),
    goal: bookmaker,
  },
  'What all bookmakers pay on the winner of a basketball match': {
    requests: ['/Phone/lq1x2.aspx'],
    walk: (page) => openBigMatch(page, 'basketball', '&initialType=3&defaultOddsType=3'),
    goal: bookmaker,
  },
  'How the odds on a basketball match have moved': {
    requests: ['/phone/LqAnalyOddsDetail.aspx'],
    // `openBigMatch` can't build this address: it would begin with "/basketball", while this path
    // has one "l" less. The match is the same one that it would open.
    async walk(page) {
      const { id } = await bigMatch(page.request, 'basketball')
      await openApp(page, `/basketbaloddsdetails?matchId=${id}&companyId=3`)
    },
    goal: change,
  },
  'The page of a football team': {
    requests: ['/phone/fbdatabase/teamleagueinfo.aspx'],
    walk: (page) => openTeam(page, 'football'),
    goal: (page) => page.getByText('球队信息'),
  },
  'The players of a football team': {
    requests: ['/bfmatch/api/team/lineup'],
    walk: (page) => openTeam(page, 'football', '阵容'),
    goal: (page) => page.getByText('国籍').first(),
  },
  'The transfers of a football team': {
    requests: ['/bfmatch/api/team/playerTransfer'],
    walk: (page) => openTeam(page, 'football', '转会'),
    goal: (page) => page.getByText('转会记录'),
  },
  'The matches of a football team': {
    requests: ['/bfmatch/api/team/schedules/v1'],
    walk: (page) => openTeam(page, 'football', '赛程'),
    goal: teamMatch,
  },
  'The page of a basketball team': {
    requests: ['/bfmatch/api/team/lq/teamInfo/v1'],
    walk: (page) => openTeam(page, 'basketball'),
    goal: (page) => page.getByText('球队信息'),
  },
  'The players of a basketball team': {
    requests: ['/bfmatch/api/team/lq/lineup'],
    walk: (page) => openTeam(page, 'basketball', '阵容'),
    goal: (page) => page.getByText('国籍').first(),
  },
  'The matches of a basketball team': {
    requests: ['/bfmatch/api/team/lq/schedules/v3'],
    walk: (page) => openTeam(page, 'basketball', '赛程'),
    goal: teamMatch,
  },
  'The way to a football league': {
    requests: ['/phone/InfoIndex.aspx', '/info/sclasspop'],
    walk: (page) => openApp(page, '/matchdatabasefootballdatabasemain'),
    goal: (page) => page.getByRole('button', { name: '欧洲' }),
  },
  'The way to a basketball league': {
    requests: ['/phone/LqInfoIndex.aspx'],
    walk: (page) => openApp(page, '/matchdatabasebasketballdatabasemain'),
    goal: (page) => page.getByRole('button', { name: '美国', exact: true }),
  },
  'A search for football teams': {
    requests: ['/bfmatch/api/info/fb/search'],
    walk: (page) => searchTeam(page, 'football'),
    goal: (page) => page.getByText('球队', { exact: true }),
  },
  'A search for basketball teams': {
    requests: ['/bfmatch/api/info/bb/search'],
    walk: (page) => searchTeam(page, 'basketball'),
    goal: (page) => page.getByText('球队', { exact: true }),
  },
  'The leagues to choose from': {
    requests: ['/phone/InfoIndex.aspx', '/Phone/RefreshAspx/ZqItemSelect.aspx'],
    walk: (page) =>
      openApp(page, '/matchdatabaseleagueselect?defaultSportsType=1&defaultLeagueSelectPageType=2'),
    goal: (page) => page.getByRole('button', { name: '欧洲' }),
  },
  'The table of a basketball league': {
    requests: ['/bfmatch/api/database/v1/leaguedetail', '/phone/LqJifen.aspx'],
    walk: openBasketballLeague,
    goal: (page) => page.getByRole('button', { name: '东部联盟' }),
  },
  'The matches of a basketball league': {
    requests: ['/phone/lqsaicheng2.aspx'],
    walk: (page) => openBasketballLeague(page, '赛程赛果'),
    // Fits a text that ends in a space and a weekday, such as a date with " 星期三". Such lines stand
    // above the matches, so one of them shows that the matches are there.
    goal: (page) => page.getByText(/ 星期.$/).first(),
  },
  'The figures of a basketball league’s teams': {
    requests: ['/phone/lqteamcount.aspx'],
    walk: (page) => openBasketballLeague(page, '球队统计'),
    goal: (page) => page.getByText('平均得分'),
  },
  'The figures of a basketball league’s players': {
    requests: ['/phone/LqPlayerTechnic.aspx'],
    walk: (page) => openBasketballLeague(page, '球员统计'),
    goal: (page) => page.getByText('场均'),
  },
  'A login by password': {
    requests: ['/account/validateuser', '/match/connectgetuiid', '/Member/GetAllRedpots'],
    walk: (page) => openLoggedIn(page, '/'),
    goal: home,
    // `openLoggedIn` has already made the first try, so the second is just another tap on the
    // button of the login form.
    again: (page) => press(page, '登录'),
  },
  'The picture with a code': {
    requests: ['/account/VerifyImg'],
    walk: startLoginByMessage,
    goal: codePicture,
    again: (page) => press(page, '换一张图片'),
  },
  'A message with a code': {
    requests: ['/account/sendtelloginmessage'],
    async walk(page) {
      await startLoginByMessage(page)
      await sendMessage(page)
    },
    // After a sent message, the button counts down the seconds, for example "57秒". Its changed
    // name is the sign of success, and the pattern accepts any number because the clock moves
    // during the test.
    goal: (page) => page.getByRole('button', { name: /^\d+秒$/ }),
    again: sendMessage,
  },
  'A login by message': {
    requests: ['/account/loginOrRegBySms'],
    async walk(page) {
      await startLoginByMessage(page)
      await sendMessage(page)
      await field(page, '请输入验证码').fill('123456')
      await press(page, '登录')
    },
    goal: home,
    // Sends no second message: the number and the code are expected to stand in their fields
    // still.
    again: (page) => press(page, '登录'),
  },
  'A login as a visitor': {
    requests: ['/account/authorize'],
    async walk(page) {
      await startLogin(page)
      await visit(page)
    },
    goal: home,
    again: visit,
  },
  'The briefings': {
    requests: ['/infocat'],
    async walk(page) {
      await openApp(page)
      await tab(page, '凯朗猫').click()
    },
    goal: (page) => page.getByRole('article').first(),
  },
  'The briefing on a match': {
    requests: ['/infocat/*.htm'],
    async walk(page) {
      await openApp(page)
      await tab(page, '凯朗猫').click()
      await page.getByRole('article').first().click()
    },
    goal: (page) => page.getByRole('heading', { name: '教练' }),
  },
  'What has come and gone of the coins': {
    requests: ['/member/getselecttype', '/member/qiubidetail'],
    walk: (page) => openLoggedIn(page, '/moneyexchangedetail'),
    goal: (page) => page.getByText('1,288.50'),
  },
  'The exchanged coins': {
    requests: ['/member/exchangelog'],
    walk: (page) => openLoggedIn(page, '/moneyexchangerecord'),
    goal: (page) => page.getByText('已到账').first(),
  },
  'A top-up': {
    requests: ['/pay/GetPayConfig', '/pay/DepositAmt2', '/match/NoticeList'],
    async walk(page) {
      await openLoggedIn(page, '/recharge')
      await page.getByRole('textbox', { name: '自定义金额' }).fill('50')
      await page.getByRole('checkbox', { name: /充值协议/ }).check()
    },
    // A disabled button is visible too, so `isVisible()` alone would be true before the app is
    // ready. With ":enabled" the goal demands that the amount and the agreement are accepted and
    // that the app has what it needs for a payment.
    goal: (page) => page.locator('button:enabled', { hasText: '确定' }),
  },
  'The card for exchanged coins': {
    requests: ['/member/withdraw'],
    walk: (page) => openLoggedIn(page, '/moneyexchange'),
    goal: (page) => page.getByText('招商银行'),
  },
  'The code for an exchange': {
    requests: ['/member/sendwithdrawmsg'],
    async walk(page) {
      await openLoggedIn(page, '/moneyexchange')
      await press(page, '发送验证码')
    },
    goal: (page) => page.getByRole('button', { name: /^\d+秒/ }),
    again: (page) => press(page, '发送验证码'),
  },
  'The matches to predict': {
    requests: ['/match/MatchList', '/account/GetSpot'],
    walk: (page) => openApp(page, '/guessmain?defaultPageType=2'),
    goal: (page) => page.getByRole('article').first(),
  },
  'The predictions on a match': {
    requests: ['/match/getguessodds', '/match/UserJoinList2'],
    async walk(page) {
      await openBigMatch(page, 'football', '&defaultTab=4')
      await page.getByText('足球预测').waitFor()
    },
    goal: (page) => page.getByRole('button', { name: '支持主' }),
  },
  'The bought articles': {
    requests: ['/BallPub/MyArticle'],
    walk: (page) => openLoggedIn(page, '/payedrecord'),
    goal: (page) => page.getByText('来自前瞻').first(),
  },
  'The coupons': {
    requests: ['/member/MyCoupons'],
    walk: (page) => openLoggedIn(page, '/mycoupon'),
    goal: (page) => page.getByRole('button', { name: '去使用' }).first(),
  },
  'The rules for coupons': {
    requests: ['/member/GetCouponDesc'],
    async walk(page) {
      await openLoggedIn(page, '/mycoupon')
      await press(page, '说明')
    },
    goal: (page) => page.getByRole('dialog', { name: '使用规则' }),
    again: (page) => press(page, '说明'),
  },
  'A check-in': {
    requests: ['/account/DailyCheckInLog', '/account/DailyCheckIn', '/Account/GetUserBaseInfo'],
    // Each test starts with the servers on a fixed evening, set by the `evening` fixture. This
    // journey replaces it with the real time, before the app opens, and only in its own world.
    async walk(page) {
      // The app refuses a check-in if the phone has another date than the servers.
      await page.request.post(`/control/clock?now=${new Date().toISOString()}`)
      await openLoggedIn(page, '/checkin')
      await press(page, '签到')
    },
    goal: (page) => page.getByRole('dialog', { name: '签到成功' }),
    again: (page) => press(page, '签到'),
  },
  'What people write in the forum': {
    requests: ['/NewBallPub/FirstPageHead', '/NewBallPub/FirstPageTheme'],
    walk: (page) => openApp(page, '/communitymain'),
    goal: firstRow,
  },
  'A board of the forum': {
    requests: ['/NewBallPub/GetNewBallPubPage', '/BallPub/PubThemeList'],
    walk: (page) => openApp(page, '/platedetail?plateId=3'),
    goal: firstRow,
  },
  'A topic of the forum': {
    requests: ['/NewBallPub/NewThemeDetail'],
    walk: (page) => openApp(page, '/communitytopicdetail?id=108'),
    goal: (page) => page.getByText('傍晚'),
  },
  'What somebody writes in the forum': {
    requests: ['/NewBallPub/NewBallPubPersonalPage', '/NewBallPub/NewUserThemes'],
    walk: (page) => openApp(page, '/personalhomepage?userId=1001'),
    goal: firstRow,
  },
  'The own topics': {
    requests: ['/BallPub/MyPublish'],
    walk: (page) => openLoggedIn(page, '/mypublishtopic'),
    goal: firstRow,
  },
  'Whom somebody follows': {
    requests: ['/member/GetFollowList'],
    walk: (page) => openLoggedIn(page, '/myfollow'),
    goal: (page) => page.getByRole('button', { name: '已关注' }).first(),
  },
  'The messages of a sender': {
    requests: ['/Member/JsonMessageChannelList'],
    walk: (page) => openLoggedIn(page, '/sendermessage?channelId=26'),
    goal: (page) => page.getByText('今晚截止'),
  },
  'The settings of a sender': {
    requests: ['/Member/JsonMessageChannelDetail'],
    walk: (page) => openLoggedIn(page, '/sendermessagesetting?channelId=26'),
    goal: (page) => page.getByText('置顶消息'),
  },
  'The replies to comments': {
    requests: ['/ballpub/GetCommentSummary'],
    walk: (page) => openLoggedIn(page, '/comment'),
    goal: (page) => page.getByText('说得对').first(),
  },
  'The experts’ articles on the home page': {
    requests: ['/newsPlus/SquareChannelNavBar', '/newsPlus/SquareChannelList'],
    async walk(page) {
      await openApp(page)
      await tab(page, '广场').click()
    },
    goal: firstRow,
  },
  'The experts whom the home page recommends': {
    requests: ['/news/JcHotAuthorListPro'],
    async walk(page) {
      await openApp(page)
      await tab(page, '广场').click()
      await page.getByRole('radio', { name: '原创作者' }).click()
    },
    goal: firstRow,
  },
  'The experts’ articles by category': {
    requests: ['/news/NewsProMenu', '/news/NewListPro', '/news/HotAuthorListPro', '/news/GetFilterMenu'],
    walk: (page) => openApp(page, '/prospectmain'),
    goal: firstRow,
  },
  'An expert and his articles': {
    requests: ['/news/AuthorPageHeadPro', '/news/AuthorPageNewsList'],
    walk: (page) => openApp(page, '/prospectauthorhome?authorTagId=1102&isFromChatRoom=false'),
    goal: firstRow,
  },
  'The plans for sale': {
    requests: ['/plan/GetPlanConfig', '/plan/GetRecommends'],
    walk: (page) => openApp(page, '/planmain'),
    goal: firstRow,
  },
  'The rules of the plans': {
    requests: ['/plan/GetPlanRules'],
    async walk(page) {
      await openApp(page, '/planmain')
      await press(page, '规则')
    },
    goal: (page) => page.getByRole('heading', { name: '什么是计划单' }),
  },
  'An expert and his plans': {
    requests: ['/plan/GetPlanUserPage', '/plan/GetHistoryPlan'],
    walk: (page) => openApp(page, '/planauthorhome?authorId=1002'),
    goal: firstRow,
  },
  'A plan': {
    requests: ['/plan/GetPlanDetail'],
    async walk(page) {
      await openApp(page, '/planmain')
      await page
        .getByRole('button', { name: /^\d+期/ })
        .first()
        .click()
    },
    goal: (page) => page.getByRole('heading', { name: '阶段一' }),
  },
  'What a new record costs': {
    requests: ['/Account/GetResetQiuBi'],
    async walk(page) {
      // The order matters: the user is changed after the login and before the tap, so that the app
      // asks about the cost when `resetTicket` is already 0. The goal is the text about a payment.
      await openLoggedIn(page, '/guessmain')
      await page.request.post('/control/user/1001?resetTicket=0')
      await startNewRecord(page)
    },
    goal: (page) => page.getByText('重置成绩需支付'),
    again: startNewRecord,
  },
  'The coupons for a new record': {
    requests: ['/member/CouponSelectList'],
    // The same preparation as for the cost of a new record, but the walk also confirms the
    // question, which leads on to the payment and its coupons.
    async walk(page) {
      await openLoggedIn(page, '/guessmain')
      await page.request.post('/control/user/1001?resetTicket=0')
      await payForNewRecord(page)
    },
    goal: (page) => page.getByRole('button', { name: '确认支付' }),
    again: payForNewRecord,
  },
  'The best authors of plans': {
    requests: ['/plan/GetRankBoards'],
    async walk(page) {
      await openApp(page, '/planmain')
      await page.getByRole('tab', { name: '盈利榜' }).click()
    },
    goal: (page) => page.getByText('盈利率').first(),
  },
  'The authors of plans whom the user follows': {
    requests: ['/plan/GetFocusAuthors'],
    async walk(page) {
      await openLoggedIn(page, '/planmain')
      await tab(page, '关注').click()
    },
    goal: (page) => page.getByText('控制风险是第一位的').first(),
  },
  'The plans that the user has bought': {
    requests: ['/plan/GetQueryPlans'],
    walk: (page) => openLoggedIn(page, '/mypaidplan'),
    goal: firstRow,
  },
  'The plans on a match': {
    requests: ['/plan/GetPlanByScheduleId'],
    // The address needs the sport as well as the match, so both are taken from one existing plan.
    // That way the list has at least this plan to show.
    async walk(page) {
      const { sportType, scheduleId } = await somePlan(page.request)
      await openApp(page, `/planmatchplanlist?sportsType=${sportType}&scheduleId=${scheduleId}`)
    },
    goal: firstRow,
  },
  'Authors of plans in the tab of the articles': {
    requests: ['/plan/GetRecommendAuthors'],
    walk: (page) => openApp(page, '/planrecommendedauthor'),
    goal: (page) => page.getByText('近期战绩').first(),
  },
  'The rankings of the game': {
    requests: ['/match/Rank', '/account/GetSpot'],
    walk: (page) => openApp(page, '/guessmain?defaultPageType=3'),
    goal: firstRow,
  },
  'The longest runs in the game': {
    requests: ['/match/GetStraightWin'],
    walk: (page) => openRanking(page, '连胜'),
    goal: (page) => page.getByText(/历史最高 \d/).first(),
  },
  'The most popular predictors': {
    requests: ['/match/GetPopularRank'],
    walk: (page) => openRanking(page, '人气'),
    goal: (page) => page.getByText(/查看数 \d/).first(),
  },
  'What those predict whom somebody follows': {
    requests: ['/match/GetLatestGuess2'],
    walk: (page) => openLoggedIn(page, '/guessmain?defaultPageType=4', '13800000002'),
    goal: firstRow,
  },
  'The predictors whom somebody follows': {
    requests: ['/match/GetFocusUsers'],
    async walk(page) {
      await openLoggedIn(page, '/guessmain?defaultPageType=4', '13800000002')
      await page.getByRole('radio', { name: '用户' }).check()
    },
    goal: (page) => page.getByRole('button', { name: '已关注' }).first(),
  },
  'The search for a predictor': {
    requests: ['/match/GetRecommandUser', '/match/SearchUser'],
    // `fill()` just puts the text in the field. The search starts with the Enter key, which goes
    // to the field because `fill()` has focused it.
    async walk(page) {
      await openApp(page, '/guesssearchuser')
      await page.getByRole('searchbox').fill('球')
      await page.keyboard.press('Enter')
    },
    goal: firstRow,
  },
  'The hot predictions': {
    requests: ['/match/GetHotUserJoin3', '/match/GetHotRank'],
    async walk(page) {
      await openApp(page, '/guessmain')
      await expect(page.getByRole('radio', { name: '全部' })).toBeVisible()
    },
    goal: recommendedPredictor,
  },
  'The predictors whom the home page recommends': {
    requests: ['/Match/GetGuessUserRecommend'],
    async walk(page) {
      await openApp(page)
      await tab(page, '广场').click()
      await page.getByRole('radio', { name: '飞猜高手' }).click()
    },
    goal: recommendedPredictor,
  },
}

/**
 * `check()` does nothing if the ranking is already chosen, so this also works for the one that the
 * page opens with.
 */
async function openRanking(page: Page, name: string): Promise<void> {
  await openApp(page, '/guessmain?defaultPageType=3')
  await page.getByRole('radio', { name }).check()
}

/**
 * `tab` is a piece of the address here and hides the helper of the same name. It must bring its
 * own "&": for a match with the id 7, "&defaultTab=2" leads to
 * "/footballmatchdetail?matchId=7&defaultTab=2". The first match of the list is taken, and an
 * empty list makes the function throw.
 */
async function openMatch(page: Page, sport: Sport, tab = ''): Promise<void> {
  const [match] = await matchesOf(page.request, sport)
  await openApp(page, `/${sport}matchdetail?matchId=${match!.id}${tab}`)
}

/** Opens a team's page by a tap on the home team of a match, and there the tab with this name. */
async function openTeam(page: Page, sport: Sport, name?: string): Promise<void> {
  // `openMatch` doesn't return its match, so the list is fetched once more for the team's name.
  // Both take the first entry, which has to be the same match both times.
  await openMatch(page, sport)
  const [match] = await matchesOf(page.request, sport)
  await page.getByRole('button', { name: match!.home }).click()
  if (!name) return
  // The page of the match, which lies below, has a tab of the same name.
  await tab(page, '资料').waitFor()
  // The page opened last comes later in the document, so `last()` picks its tab. Without the wait
  // above, the team's page might not be there yet, and `last()` would find the tab of the match
  // instead.
  await tab(page, name).last().click()
}

/**
 * The default serves the journey that uses this function directly as its `walk` and so passes
 * nothing but the page.
 */
async function openBasketballLeague(page: Page, name = '积分排行'): Promise<void> {
  await openApp(page, '/matchdatabasebasketballdetailmain?leagueId=1')
  await tab(page, name).click()
}

/**
 * Searches for the home team of an existing match, so the keyword is a name that the servers know.
 */
async function searchTeam(page: Page, sport: Sport): Promise<void> {
  const [match] = await matchesOf(page.request, sport)
  await openApp(page, `/matchdatabase${sport}searchresult?keyword=${match!.home}`)
}

/**
 * Unlike `openMatch`, it can open other pages of a match: `name` follows the sport in the path.
 * For a match with the id 7, "textlive" gives "/footballtextlive?matchId=7". As in `openMatch`,
 * `more` has to begin with "&" if it isn't empty.
 */
async function openBigMatch(page: Page, sport: Sport, more = '', name = 'matchdetail'): Promise<void> {
  const { id } = await bigMatch(page.request, sport)
  await openApp(page, `/${sport}${name}?matchId=${id}${more}`)
}

/**
 * The app asks back before it lets a visitor in. Both taps belong together, so a second try
 * repeats both.
 */
async function visit(page: Page): Promise<void> {
  await press(page, '游客登录')
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
}

function pathPattern(path: string): RegExp {
  return new RegExp(`${path.replaceAll('*', '.*')}$`, 'i')
}

const allRequests = Object.values(journeys).flatMap(({ requests }) => requests)
/** All requests that a journey tries. The popup advert is tried in `prompts.spec.ts`. */
const tried = [...allRequests, '/tool/GetPopup'].map(pathPattern)

/** Collects the paths of requests that the page sends to the servers and no journey in this file tries. */
function untriedRequests(page: Page): string[] {
  // The caller gets this array while it is still empty, and the listener goes on filling it. It
  // must therefore be read at the end of the test, not copied at the start.
  const untried: string[] = []
  page.on('request', (request) => {
    const { pathname } = new URL(request.url())
    // A web page of the servers, shown in a frame, sends requests that aren't the app's.
    const isOurs = request.frame() === page.mainFrame()
    // Counts what the app's code fetches. Scripts, styles and pictures have other resource types,
    // and files under "/assets/" belong to the app itself. Calls by `page.request`, such as those
    // to "/control/", don't come from the page and so raise no event here.
    const isToServer = isOurs && request.resourceType() === 'fetch' && !pathname.startsWith('/assets/')
    if (isToServer && !tried.some((path) => path.test(pathname))) untried.push(pathname)
  })
  return untried
}

/**
 * Fits "请求失败", "登录失败" and "加载失败", anywhere in a text. It is used for toasts as well as for
 * messages that stay on the page.
 */
const complaint = /(请求|登录|加载)失败/

/** Reports each toast. It is gone after 2 s, so a look at the page now and then could miss it. */
async function listenToToasts(page: Page, hear: (text: string) => void): Promise<void> {
  // Both this and the script below take effect in documents loaded afterwards, so the function has
  // to be called before the walk opens the app.
  await page.exposeFunction('hearToast', hear)
  // This function runs in the browser, before the page's own scripts. It can't see `hear` or other
  // variables of the test, so the exposed function on `globalThis` is its way back.
  await page.addInitScript(() => {
    const { hearToast } = globalThis as unknown as { hearToast(text: string): void }
    // Watches the whole document, because its body doesn't exist yet at this time. Each change
    // reports all matching elements again, so `hear` gets the same text many times and must not
    // mind that.
    new MutationObserver(() => {
      // Toasts aren't the only elements with this role.
      for (const { textContent } of document.querySelectorAll('[role=status]')) hearToast(textContent)
    }).observe(document, { subtree: true, childList: true })
  })
}

for (const [name, { requests, walk, goal, again, scrolls }] of Object.entries(journeys)) {
  for (const path of requests) {
    test(`${name}, while ${path} hangs`, async ({ page }) => {
      const errors: Error[] = []
      // Errors are collected instead of thrown, since an exception in a listener wouldn't fail the
      // test at the right place. They are compared with an empty list at the end.
      page.on('pageerror', (error) => errors.push(error))
      const pattern = pathPattern(path)
      let hung: Request | undefined
      let hungAt = 0
      page.on('request', (request) => {
        // Remembers the first fitting request and no later one. A second try with the same path
        // must not replace it or move `hungAt`, from which the waiting time is counted.
        if (hung || !pattern.test(new URL(request.url()).pathname)) return
        hung = request
        hungAt = Date.now()
      })
      const untried = untriedRequests(page)
      let isTold = false
      await listenToToasts(page, (text) => {
        // Once true, this stays true: it is enough that the user was told at some moment, even if
        // the toast has gone since.
        isTold ||= complaint.test(text)
      })
      // The clock gets a function, because `hung` has no value yet at this point. It compares the
      // request itself and not its path, so a repeated request to the same path counts as another
      // one.
      const pass = await installClock(page, (request) => request === hung)
      // Has to come before the walk, as some requests go out as soon as the app opens. A "*" in
      // the path is passed on as it is.
      await page.request.post(`/control/disturb?path=${path}&how=hang`)
      await walk(page)
      // Some requests aren't sent until a while after the last tap, so up to 20 s pass in steps of
      // 1 s. It stops as soon as the request is out, so that little of its waiting time is lost.
      for (let second = 0; second < 20 && !hung; second++) await pass(1)
      // Without this check, a journey that no longer sends the request would pass and prove
      // nothing.
      expect(hung, 'the journey sends the request').toBeDefined()

      // Looks once and doesn't wait, so the callers repeat it. The scrolling comes before the
      // look, because a late section may appear only while its place is out of sight.
      const isReached = async () => {
        if (scrolls) await scrollDownAndUp(page)
        return goal(page).isVisible()
      }
      const isComplaining = () => page.getByText(complaint).first().isVisible()
      // `passed` starts at 1 below because of this second.
      await pass(1)
      for (let passed = 1; passed < 20; ) {
        // The app gives the request up after 15 s. Nothing new happens until then, so most of that time passes at once.
        const quiet = Math.floor(13 - passed - (Date.now() - hungAt) / 1000)
        // If 0.4 s of real time have gone by, `quiet` is at first 13 - 1 - 0.4, rounded down to
        // 11, and 12 s have passed after the first step. From then on `quiet` is 0 or less, and
        // the lower bound of 1 keeps the loop moving second by second through the time when the
        // app gives up. Once the user is told, steps of 10 s are enough. The upper bound ends the
        // loop at exactly 20.
        const step = Math.min(Math.max(quiet, isTold ? 10 : 1), 20 - passed)
        await pass(step, step)
        passed += step
        // When `isTold` is true, `||=` skips both looks at the page, and with them the scrolling.
        isTold ||= (await isReached()) || (await isComplaining())
      }
      expect(isTold, 'within 20 s the user has what they came for, or knows why not').toBe(true)
      // The second try is made only if the goal is still missing. If the app has recovered by
      // itself, the button to tap may be gone, and the tap would wait in vain.
      if (again && !(await isReached())) await again(page)
      // Gives a repeated request up to 20 s more, but passes no time that isn't needed.
      for (let turn = 0; turn < 2 && !(await isReached()); turn++) await pass(10, 10)
      // Being told isn't enough in the end: the goal itself must be reached. The poll allows for
      // answers and drawing that take some real time after the clock has moved.
      await expect.poll(isReached).toBe(true)
      expect(errors).toEqual([])
      // Comes last, so that it covers the requests of the second try as well.
      expect(untried, 'a new request belongs in the table above').toEqual([])
    })
  }
}
