import { readdirSync, readFileSync } from 'node:fs'
import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'
import { matchesOf, type Plan, somePlan } from './matches.ts'
import { openApp } from './open_app.ts'

/** Each part opens its pages one after another in the running app, which takes a busy machine its time. */
test.describe.configure({ mode: 'parallel', timeout: 120_000 })
const parts = 8

interface Matches {
  /** Both run. */
  readonly football: number
  readonly basketball: number
  /** A football match of this evening, and everybody writes about it. */
  readonly big: number
  readonly plan: Plan
}

/** What pages that need arguments are opened with: it must exist on the local servers. */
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

/** The gallery is for developers, and no app store is there to pay in. */
const absent = ['Gallery', 'RechargeIap']

/** All others open over the home page, and a chat room stands on the page of its match alone. */
const opensElsewhere = ['Home', 'MatchChat']

const sourcesOf = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file) && !file.startsWith('test_messages'))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
const allOf = (sources: readonly string[], pattern: RegExp) =>
  sources.flatMap((source) => Array.from(source.matchAll(pattern), ([, found]) => found!))

const declared = allOf(sourcesOf('src'), /^export const \w+ = page\b[^']*'(\w+)'/gm)
const opened = declared.filter((name) => !opensElsewhere.includes(name))
/** They close for whoever is logged in. */
const isForGuests = (name: string) => name.endsWith('Login')

const noPage = 'no such page'

/** What the person sees of the page on top. */
async function lookAt(page: Page, hasArguments: boolean): Promise<string> {
  const text = await page.locator('body').innerText()
  const isSeen = (kind: string) => page.locator(`[data-kind=${kind}]:visible`).first().isVisible()
  if (text.includes('No route defined')) return noPage
  if (text.includes('arguments error')) return 'needs arguments: add some to the table in this file'
  if (/加载失败|请求失败|页面打不开/.test(text) || (await isSeen('EmptyFailure'))) return `a failure: ${text}`
  if (await isSeen('EmptyLoading')) return 'still loading'
  // What a page lists without arguments is the user's own, and he may have none.
  if (hasArguments && (await isSeen('Empty'))) return 'nothing: its arguments lead to no content'
  return text.trim() ? 'content' : 'an empty page'
}

const homeTab = (page: Page) => page.getByRole('tab', { name: '我的', exact: true })

async function openAll(page: Page, names: readonly string[]): Promise<void> {
  const errors: string[] = []
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()))
  page.on('pageerror', (error) => errors.push(error.message))
  const known = argumentsOf(await prepareMatches(page))
  for (const name of names) {
    const query = known[name]
    const path = `/${name.toLowerCase()}`
    const route = query ? `${path}?${encodeURI(query)}` : path
    await page.evaluate((payload) => platformControl?.tapNotification({ payload }), JSON.stringify({ route }))
    await expect(page, name).toHaveURL((url) => url.pathname === path)
    // It still shows while the page moves over it.
    await expect(homeTab(page)).toBeHidden()
    const shown = expect.soft.poll(() => lookAt(page, query !== undefined), `${name} shows`)
    await shown.toBe(absent.includes(name) ? noPage : 'content')
    expect.soft(errors.splice(0), `${name} logs`).toEqual([])
    await page.goBack()
    await expect(page, `"back" leaves ${name}`).toHaveURL('/')
  }
}

async function prepareMatches({ request }: Page): Promise<Matches> {
  const football = await matchesOf(request, 'football')
  const basketball = await matchesOf(request, 'basketball')
  const runs = ({ isHot, status }: { isHot: boolean; status: number }) => isHot && status > 0
  const big = football.find(({ isBig, status }) => isBig && status === 0)!.id
  await request.post(`/control/article?author=1102&match=${big}&price=8`)
  const plan = await somePlan(request)
  return { football: football.find(runs)!.id, basketball: basketball.find(runs)!.id, big, plan }
}

test.beforeEach(async ({ page, request }) => {
  // On the phone and on the servers some matches run, and others are still to come.
  const evening = '2026-12-31T12:00Z'
  await page.clock.install({ time: evening })
  await request.post(`/control/clock?now=${evening}`)
})

test('the pages for guests open', async ({ page }) => {
  await openApp(page)
  await homeTab(page).waitFor()
  await openAll(page, opened.filter(isForGuests))
})

for (let part = 0; part < parts; part++) {
  test(`the pages of part ${part + 1} open`, async ({ page }) => {
    await openLoggedIn(page, '/')
    await homeTab(page).waitFor()
    await openAll(
      page,
      opened.filter((name) => !isForGuests(name)).filter((_, index) => index % parts === part),
    )
  })
}

/** Where a web page, a message, an advert or a button leads, as it stands in the sources. */
const address =
  /(?:navigator\.push', |route: |address: |href=|wholeWebPage\(|url: |: string => )['"`](\/[\w/.]+)(?=['"`?])/g

test('what the app and the local servers lead to is there', async ({ request }) => {
  const pages = new Set(declared.map((name) => `/${name.toLowerCase()}`))
  const missing: string[] = []
  for (const path of new Set(allOf([...sourcesOf('src'), ...sourcesOf('servers')], address))) {
    if (pages.has(path)) continue
    const reply = await request.get(path.startsWith('/api/') ? path : `/api${path}`)
    if (!reply.ok()) missing.push(path)
  }
  expect(missing).toEqual([])
})
