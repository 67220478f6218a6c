import { readdirSync, readFileSync } from 'node:fs'
import { type APIRequestContext, expect } from '@playwright/test'
import { matchesOf, type Plan, somePlan } from './matches.ts'

interface Matches {
  /** The number of a running match, as in the next line. */
  readonly football: number
  readonly basketball: number
  /** A football match of this evening that has articles, topics and predictions, and is in the lottery. */
  readonly big: number
  readonly plan: Plan
}

/** The arguments of the pages that need some. What they name must exist on the local servers. */
const argumentsOf = ({ football, basketball, big, plan }: Matches): Readonly<Record<string, string>> => ({
  BasketbalOddsDetails: `matchId=${basketball}&companyId=3`,
  BasketballMatchDetail: `matchId=${basketball}`,
  BasketballTeamMain: 'teamId=64',
  BasketballTextLive: `matchId=${basketball}`,
  CatDetail: `scheduleId=${big}`,
  CommunityTopicDetail: 'id=108',
  CommunityTopicEdit: 'topicId=203',
  CouponPay: 'project=6&fun=1&id=1&yuanbao=24.0',
  FootballCornerOddsDetail: `matchId=${football}&oddsType=2&companyId=8`,
  FootballJcOddsDetail: `matchId=${big}&oddsType=0`,
  FootballMatchDetail: `matchId=${football}`,
  FootballMatchProbability: `matchId=${football}`,
  FootballSBOddsDetail: `matchId=${football}&oddsType=1&companyId=3`,
  FootballTeamHomePage: 'teamId=64',
  FootballTextLive: `matchId=${football}`,
  GuessMatchDetail: `sportsType=1&scheduleId=${big}`,
  GuessUserHome: 'userId=1127',
  HubNewsDetail: 'newsId=7',
  MatchDatabaseBasketballDetailMain: 'leagueId=1',
  MatchDatabaseBasketballLeagueResult: 'countryName=美国&countryId=15',
  MatchDatabaseBasketballSearchResult: 'keyword=白熊',
  MatchDatabaseFootballCountryResult: 'continentName=欧洲&continentId=1',
  MatchDatabaseFootballDetailMain: 'leagueId=1',
  MatchDatabaseFootballLeagueResult: 'countryName=英格兰&countryId=1',
  MatchDatabaseFootballPlayerInfo: 'playerId=2048',
  MatchDatabaseFootballSearchResult: 'keyword=英格兰',
  MatchDatabaseLeagueSelect: 'defaultSportsType=1',
  MatchDetailVip: `sportsType=1&scheduleId=${football}`,
  MatchDetailsTopic: `sportsType=1&scheduleId=${big}`,
  MatchScoreBasketballFloatingScore: `match={"sportsType":2,"scheduleId":${basketball},"leagueId":1,"leagueName":"","matchTime":0,"matchStatus":1,"homeName":"","awayName":""}`,
  MatchScoreBasketballLiveLeagueFilter: 'defaultScheduleListType=1',
  MatchScoreBasketballLiveOddsCompanySelect: 'defaultSelectedCompanyId=3',
  MatchScoreBasketballQueryLeagueFilter: 'leagues=[{"id":1,"shortName":"NBA","isHot":true,"count":3}]',
  MatchScoreBasketballScheduleLeagueFilter: `beginTime=${Date.now()}&defaultScheduleListType=1`,
  MatchScoreBasketballScheduleList: 'defaultScheduleListType=1',
  MatchScoreFootballFloatingScore: `match={"sportsType":1,"scheduleId":${football},"leagueId":1,"leagueName":"","matchTime":0,"matchStatus":1,"homeName":"","awayName":""}`,
  MatchScoreFootballLiveOddsCompanySelect: 'defaultSelectedCompanyId=3',
  MatchScoreFootballScheduleList: 'defaultScheduleListType=1',
  Personalization: 'name=footballEventPage',
  PersonalHomePage: 'userId=1001',
  PlanAuthorHome: `authorId=${plan.authorId}`,
  PlanDetail: `planId=${plan.periodId}`,
  PlanMatchPlanList: `sportsType=${plan.sportType}&scheduleId=${plan.scheduleId}`,
  PlateDetail: 'plateId=3',
  ProspectAuthorHome: 'authorTagId=1102&isFromChatRoom=false',
  ProspectChatRoomArticleFloating: 'userId=1101',
  ProspectMatchInformation: `sportsType=1&scheduleId=${big}`,
  ProspectRandomArticleList: 'sportsType=1&height=400.0',
  ProspectShoppingCart: 'authorTagId=1102',
  QrCodeScanner: 'prefix=kairon',
  Report: 'kind=2&id=108',
  ScanLoginConfirm: 'ticket=T1',
  SenderMessage: 'channelId=26',
  SenderMessageSetting: 'channelId=26',
  Web: 'url=/vip&title=会员中心',
})

/** These pages aren't in the build: the gallery is for developers, and the browser has no app store to pay in. */
const absent = ['Gallery', 'RechargeIap']

/** These pages don't open over the home page. A chat room is a part of its match's page. */
const opensElsewhere = ['Home', 'MatchChat']

export const sourcesOf = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file) && !file.startsWith('test_messages'))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
export const allOf = (sources: readonly string[], pattern: RegExp) =>
  sources.flatMap((source) => Array.from(source.matchAll(pattern), ([, found]) => found!))

export const declared = allOf(sourcesOf('src'), /^export const \w+ = page\b[^']*'(\w+)'/gm)
const opened = declared.filter((name) => !opensElsewhere.includes(name))
/** These pages close when a user is logged in. */
const isForGuests = (name: string) => name.endsWith('Login')
export const guestPages = opened.filter(isForGuests)
export const userPages = opened.filter((name) => !isForGuests(name))

const noPage = 'no such page'

/** What the journey needs of a page. Chromium and WebKit each have their own driver. */
interface BrowserPage {
  evaluate<Result>(run: () => Result): Promise<Result>
  evaluate<Result, Argument>(run: (argument: Argument) => Result, argument: Argument): Promise<Result>
  goBack(): Promise<unknown>
}

/** What the user sees of the page on top. */
async function lookAt(page: BrowserPage, mustHaveContent: boolean): Promise<string> {
  const { text, kinds } = await page.evaluate(() => ({
    // biome-ignore lint/performance/useDomNodeTextContent: a text that can't be seen doesn't count.
    text: document.body.innerText,
    kinds: Array.from(document.querySelectorAll<HTMLElement>('[data-kind]'))
      .filter((element) => element.checkVisibility({ visibilityProperty: true }))
      .map((element) => element.dataset.kind),
  }))
  if (text.includes('No route defined')) return noPage
  if (text.includes('arguments error')) return 'needs arguments: add some to the table in this file'
  if (/加载失败|请求失败|页面打不开/.test(text) || kinds.includes('EmptyFailure')) return `a failure: ${text}`
  if (kinds.includes('EmptyLoading')) return 'still loading'
  // Without arguments, a page lists what belongs to the user, which may be nothing.
  if (mustHaveContent && kinds.includes('Empty')) return 'nothing: its arguments lead to no content'
  return text.trim() ? 'content' : 'an empty page'
}

/** The address of the page on top, or nothing while another page moves over the home page or away from it. */
const placeOf = (page: BrowserPage) =>
  page.evaluate(() => {
    const isHomeSeen = Array.from(document.querySelectorAll('[role=tab]')).some(
      (tab) => tab.textContent === '我的' && tab.checkVisibility({ visibilityProperty: true }),
    )
    return isHomeSeen === (location.pathname === '/') ? location.pathname : ''
  })

interface Conditions {
  /** Returns the errors that the app has logged since the last call. */
  readonly takeErrors: () => Promise<string[]>
  /** True if the journey runs on another day each time. On some days a match has no predictions. */
  readonly mayBeEmpty?: boolean
}

/** Opens pages over the home page, one after another. */
export async function openAll(
  page: BrowserPage,
  request: APIRequestContext,
  names: readonly string[],
  { takeErrors, mayBeEmpty = false }: Conditions,
): Promise<void> {
  const known = argumentsOf(await prepareMatches(request))
  for (const name of names) {
    const query = known[name]
    const path = `/${name.toLowerCase()}`
    const route = query ? `${path}?${encodeURI(query)}` : path
    await page.evaluate((payload) => platformControl?.tapNotification({ payload }), JSON.stringify({ route }))
    await expect.poll(() => placeOf(page), name).toBe(path)
    const shown = expect.soft.poll(() => lookAt(page, Boolean(query) && !mayBeEmpty), `${name} shows`)
    await shown.toBe(absent.includes(name) ? noPage : 'content')
    expect.soft(await takeErrors(), `${name} logs`).toEqual([])
    await page.goBack()
    await expect.poll(() => placeOf(page), `"back" leaves ${name}`).toBe('/')
  }
}

async function prepareMatches(request: APIRequestContext): Promise<Matches> {
  const football = await matchesOf(request, 'football')
  const basketball = await matchesOf(request, 'basketball')
  const runs = ({ isHot, status }: { isHot: boolean; status: number }) => isHot && status > 0
  const toCome = football.filter(({ isBig, status }) => isBig && status === 0)
  // On some days, none of them is in the lottery.
  const big = (toCome.find(({ isInLottery }) => isInLottery) ?? toCome[0])!.id
  await request.post(`/control/article?author=1102&match=${big}&price=8`)
  const plan = await somePlan(request)
  return { football: football.find(runs)!.id, basketball: basketball.find(runs)!.id, big, plan }
}
