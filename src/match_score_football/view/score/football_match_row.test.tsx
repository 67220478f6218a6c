/*
 * Checks the football row in a real browser, since most of what matters here is layout, focus and
 * computed colour. `show` mounts one match in both layouts inside a box of fixed width and returns
 * a locator for each. The clock is a service that always answers `now`, so the minutes of play are
 * the same on each run. The mocks in `actions` are shared by the tests and cleared before each.
 * The last tests compare the drawn heights with those the list calculates.
 */
import '#/ui/theme/base.css'
import '#/ui/theme/text_styles.css'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import type { OddsModel } from '#/match/model/odds_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { MatchRowProps } from '#/match_score/row/match_row.ts'
import { rowHeight } from '#/match_score/row/row_height.ts'
import { faultsOf } from '#/match_score/row/test_row_layout.ts'
import { getMatchScoreTheme } from '#/match_score/theme.ts'
import { footballSportList } from '#/match_score_football/football_sport_list.ts'
import { defaultFootballLiveSetting } from '#/match_score_football/model/football_live_setting_model.ts'
import type { SimpleProcessModel } from '#/match_score_football/model/simple_process_model.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import { FootballMatchRow, type FootballRow } from '#/match_score_football/view/score/football_match_row.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import { areaSheet, sharedSheet } from '#/ui/theme/theme_sheet.ts'

type Row = Partial<FootballRow>

const { notStarted, firstHalf, half, secondHalf, end, postpone } = FootballMatchStatus
const { asian, overUnder, europe } = OddsType
/**
 * Months count from zero, so this is 5 January at 21:00 local time. `show` uses it as the time of
 * the match too, hence the 21:00 in the expected texts.
 */
const now = new Date(2024, 0, 5, 21)
const minutesAgo = (minutes: number) => new Date(now.getTime() - minutes * 60_000)
/**
 * The note is off, which agrees with `hasNote: false` in the height test at the end.
 */
const setting = { ...defaultFootballLiveSetting(''), isIfFollowedShowNote: false }
const actions = { onItemTap: vi.fn(), onSelectTap: vi.fn(), onArticlesTap: vi.fn() }

/**
 * The second half began 31 minutes ago, so the row shows minute 45 + 31 = 76.
 */
const running: Partial<FootballMatchModel> = {
  status: secondHalf,
  actualStartTime: minutesAgo(31),
  homeScore: 2,
  awayScore: 1,
}
/**
 * Three events fall in the same minute, so the test of the course can see how they are placed
 * beside each other. Their keys are 0, 1 and 2.
 */
const process: SimpleProcessModel = {
  scheduleId: 1,
  homeTeamId: 1,
  awayTeamId: 2,
  version: '',
  status: secondHalf,
  events: [30, 30, 30].map((minute, key) => ({
    key: `${key}`,
    teamId: 1,
    minute,
    dataType: 3,
    eventType: 1,
  })),
}

const services = servicesOf(
  [ITimeService, { now: () => now }],
  [IAppService, { languageType: new ValueSubject(LanguageType.mandarin) }],
)

// Also clears the calls of the spy on `router.navigate`, which lasts longer than the test that
// sets it. `void` keeps the result from being returned to the hook.
beforeEach(() => void vi.clearAllMocks())

/** Shows a match in both layouts. */
function show(match: Partial<FootballMatchModel>, row: Row = {}, width = 390, shortName = '英超') {
  // The order of the spreads matters: the fields of a case replace the defaults of the match,
  // while `isVerticalMode` comes last so that no case can undo the layout.
  const propsOf = (isVerticalMode: boolean): MatchRowProps<never, FootballRow> => ({
    schedule: {
      league: { id: 36, shortName },
      match: { id: 7, status: notStarted, matchTime: now, homeTeam: '主队', awayTeam: '客队', ...match },
    } as never,
    actions,
    row: {
      isShowOdds: false,
      isFollowed: false,
      ...row,
      setting: { ...setting, ...row.setting, isVerticalMode },
    },
  })
  mount(
    <div style={{ width }}>
      <div data-testid="horizontal">
        <FootballMatchRow {...propsOf(false)} />
      </div>
      <div data-testid="vertical">
        <FootballMatchRow {...propsOf(true)} />
      </div>
    </div>,
    { services },
  )
  // These are locators. They look for their element at each use, so they can be returned before
  // the rows are drawn.
  return { horizontal: page.getByTestId('horizontal'), vertical: page.getByTestId('vertical') }
}

// Each case holds the match, the options of the row, and the text of the horizontal and of the
// vertical layout. Elements follow each other without a gap in the text, so a score of 2 and 1
// reads 21 in two lines, while the horizontal layout has a colon of its own. A first half that
// began 47 minutes ago reads 45+2.
test.each<[FootballMatchModel | object, Row, string, string]>([
  [
    { isHasLineup: true, matchNo: '周六001' },
    {},
    '周六001英超21:00阵容主队VS客队',
    '英超周六00121:00阵容主队客队',
  ],
  [{}, {}, '英超21:00主队VS客队', '英超21:00主队客队'],
  [
    { ...running, homeHalfScore: 1, awayHalfScore: 0, homeCornerKick: 4, awayCornerKick: 11, letGoal: -0.75 },
    { isShowOdds: true },
    "英超21:0076'-0.5/1    半:1-0    角:4-11主队2:1客队",
    "英超21:00半:1-0  角:4-1176'21主队客队",
  ],
  [
    { ...running, status: firstHalf, actualStartTime: minutesAgo(47), addedTime: '3' },
    {},
    "英超补3'45+2'主队2:1客队",
    "英超21:00补3'45+2'21主队客队",
  ],
  [
    { ...running, status: half, isNeutrality: true, homeRanking: '3', homeRedCard: 1, awayYellowCard: 2 },
    {},
    '英超21:00中主队(中)[3]12:1客队2',
    '英超21:00中21主队(中)[3]1客队2',
  ],
  [
    { ...running, status: half, homeRanking: '3', homeRedCard: 1, awayYellowCard: 2 },
    { setting: { ...setting, isShowRanking: false, isShowYellowCard: false } },
    '英超21:00中主队12:1客队',
    '英超21:00中21主队1客队',
  ],
  [
    { ...running, status: end, explain: '90,1-1;;1,2-1;;1', varExplain: '进球有效' },
    { articleNum: 1 },
    '英超21:00完主队2:1客队情报VAR 进球有效90分钟[1-1],120分钟[2-1],主队赢',
    '英超21:00情报完21主队客队VAR 进球有效90分钟[1-1],120分钟[2-1],主队赢',
  ],
  [{ status: postpone }, {}, '英超21:00推迟主队VS客队', '英超21:00推迟主队客队'],
])('The match %j with %j reads %j, and in two lines %j', async (match, row, horizontal, vertical) => {
  const shown = show(match, row)
  // The matcher collapses white space in the element but not in the expected string, so the runs
  // of blanks that separate the details are shortened here. A string has to be contained in the
  // text, not equal to it.
  await expect.element(shown.horizontal).toHaveTextContent(horizontal.replace(/ +/g, ' '))
  await expect.element(shown.vertical).toHaveTextContent(vertical.replace(/ +/g, ' '))
})

/**
 * 7 is the id that `show` gives the match, and the `matchId` that the opened pages must carry.
 */
const odds = (...oddsList: OddsModel[]) => ({ scheduleId: 7, companyId: 0, oddsList })
/**
 * Computed styles report colours in this form, so the expected ones are written the same way.
 * `row` is a background here; some tests below use the name for a row's options or its locator.
 */
const row = 'rgb(255, 255, 255)'
const goalRow = 'rgb(255, 217, 160)'
const text = 'rgb(38, 38, 37)'
const red = 'rgb(254, 59, 24)'
const playing = 'rgb(81, 150, 7)'
/**
 * Prices are drawn with two decimals, so these three read 1.90, 3.30 and 2.05, without gaps.
 */
const prices = { firstOdds: 1.9, drawOdds: 3.3, secondOdds: 2.05 }

// Each case holds the source, its odds, the text of each button and the arguments of the page that
// the first button opens. A price that is absent reads as a dash. The buttons needn't follow the
// order of `oddsList`: for `jz` the handicap comes first in the data but second in the row.
test.each<[number, OddsModel[], string[], object]>([
  [
    OddsCompany.crown,
    [
      { oddsType: asian, handicap: -0.5, firstOdds: 0.9 },
      { oddsType: overUnder, isClosed: true },
      { oddsType: europe, ...prices },
    ],
    ['0.90*半球-', '封', '1.903.302.05'],
    { matchId: 7, oddsType: 1, companyId: 3 },
  ],
  [
    OddsCompany.jz,
    [
      { oddsType: asian, handicap: 1.25, isJc: true, ...prices },
      { oddsType: europe, ...prices },
    ],
    ['1.903.302.05', '+1.251.903.302.05'],
    { matchId: 7, oddsType: 1 },
  ],
  [
    OddsCompany.bd,
    [{ oddsType: asian, handicap: -1, isBd: true, ...prices }],
    ['-11.903.302.05'],
    { matchId: 7, defaultTab: 3, defaultOddsType: 1 },
  ],
])('The odds of source %i open their page, not the match', async (companyId, oddsList, lines, opened) => {
  // The navigation is replaced, so the click is recorded and the row stays in place for the clicks
  // that follow.
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  const source = { companyId, oddsTypeList: [asian, overUnder, europe] }
  const { horizontal: row } = show(running, { isShowOdds: true, odds: odds(...oddsList), oddsSource: source })
  // Leaves out the star, whose name begins with 关, and the score button, whose name begins with 主.
  // What remains are the odds.
  const buttons = row.getByRole('button', { name: /^[^关主]/ })
  // `elements()` doesn't wait for anything, so the poll repeats the reading until the rows are
  // drawn.
  await expect.poll(() => buttons.elements().map(({ textContent }) => textContent)).toEqual(lines)
  await userEvent.click(buttons.first())
  // Comparing the whole list of calls also proves that one click navigates once.
  expect(navigate.mock.calls.map(([page]) => page.toJson())).toEqual([opened])
  expect(actions.onItemTap).not.toHaveBeenCalled()
  await userEvent.click(row.getByRole('button', { name: '关注赛事' }))
  expect(actions.onSelectTap).toHaveBeenCalledOnce()
  // The count is still one after this click, so the star didn't open the match either.
  await userEvent.click(row.getByText('客队'))
  expect(actions.onItemTap).toHaveBeenCalledOnce()
})

test.each([
  ['主队 2:1 客队', running],
  ['主队 VS 客队', {}],
])('The button "%s" opens the match once, by a click and by a key', async (name, match) => {
  // Both layouts are in the page and share the mock, so its count starts again for each of them.
  for (const view of Object.values(show(match))) {
    actions.onItemTap.mockClear()
    const score = view.getByRole('button', { name, exact: true })
    await userEvent.click(score)
    expect(actions.onItemTap).toHaveBeenCalledOnce()
    // The click has to leave the focus on the button, otherwise Enter would go elsewhere.
    await expect.element(score).toHaveFocus()
    await userEvent.keyboard('{Enter}')
    // One call from the click and one from the key. A click handled by both the button and the row
    // around it would count more.
    expect(actions.onItemTap).toHaveBeenCalledTimes(2)
  }
})

test.each([false, true])(
  'A double tap on a star that is lit: %s wants the opposite, once',
  async (isFollowed) => {
    // A double click sends two clicks, but one call is expected. `isFollowed` is a fixed prop
    // here, so the row doesn't change in between.
    await userEvent.dblClick(show({}, { isFollowed }).horizontal.getByRole('button', { name: '关注赛事' }))
    expect(actions.onSelectTap).toHaveBeenCalledExactlyOnceWith(expect.anything(), !isFollowed)
  },
)

// A goal colours the background, the score and the team that scored. A red card colours just the
// name of its team, and `something` changes none of these colours.
test.each([
  [FootballLiveChangeType.homeScore, goalRow, [red, red, text]],
  [FootballLiveChangeType.awayRedCard, row, [playing, text, red]],
  [FootballLiveChangeType.something, row, [playing, text, text]],
])(
  'After %s the row is %s; home score, home and away team are %j',
  async (changeType, background, colors) => {
    // The theme's sheets are generated, so the test puts them into the page before it reads
    // computed colours. They are removed even if the test fails, so that they don't affect later
    // ones.
    const sheet = document.head.appendChild(document.createElement('style'))
    sheet.textContent = sharedSheet() + areaSheet({ matchScore: getMatchScoreTheme })
    onTestFinished(() => sheet.remove())
    const { horizontal } = show(running, { changeTypes: new Set([changeType]) })
    // The match must be exact, or 2 would also find the time 21:00.
    const colorOf = (shown: string) =>
      getComputedStyle(horizontal.getByText(shown, { exact: true }).element()).color
    // Waits for the row, because the styles below are read once and not retried.
    await expect.element(horizontal).toBeVisible()
    const rowStyle = getComputedStyle(horizontal.element().firstElementChild!)
    expect([rowStyle.backgroundColor, ['2', '主队', '客队'].map(colorOf)]).toEqual([background, colors])
  },
)

/**
 * Texts and numbers that take much room: long names, scores of two digits, handicaps with
 * quarters. The layout test combines them.
 */
const league = '塞内加尔星耀联赛'
const longNames = { homeTeam: '圣彼得堡泽尼特青年队', awayTeam: '门兴格拉德巴赫后备' }
const rankings = { homeRanking: '英超11', awayRanking: '英冠24' }
const cards = { homeRedCard: 1, homeYellowCard: 12, awayRedCard: 2, awayYellowCard: 3 }
const scores = { homeHalfScore: 10, awayHalfScore: 10, homeCornerKick: 10, awayCornerKick: 11 }
const lottery = { matchNo: '周六001', isJcSinglePass: true, videoFlag1: true }
/**
 * The evening before `now`, so the match belongs to another day than the clock.
 */
const yesterday = new Date(2024, 0, 4, 23, 30)
const bookmaker = odds(
  { oddsType: asian, handicap: -2.75, firstOdds: 0.92, secondOdds: 0.98 },
  { oddsType: overUnder, handicap: 10.25, firstOdds: 1.02, secondOdds: 0.86 },
  { oddsType: europe, firstOdds: 11.85, drawOdds: 13.4, secondOdds: 14.5 },
)
const lotteryOdds: Row = {
  odds: odds({ oddsType: europe, ...prices }, { oddsType: asian, handicap: 1, isJc: true, ...prices }),
  oddsSource: { companyId: OddsCompany.jz, oddsTypeList: [asian] },
}

test.each<[string, Partial<FootballMatchModel>, Row]>([
  ['long names', { ...running, ...longNames, isNeutrality: true }, {}],
  ['rankings and cards', { ...running, ...longNames, ...rankings, ...cards }, { articleNum: 1 }],
  ['short names with both', { ...running, ...rankings, ...cards }, { articleNum: 1 }],
  ['a full top line', { ...running, ...lottery, ...scores, letGoal: -1.25, status: half }, { articleNum: 1 }],
  ['another day', { ...running, ...lottery, ...scores, matchTime: yesterday }, {}],
  ['added time', { ...running, ...lottery, ...scores, addedTime: '12', actualStartTime: minutesAgo(57) }, {}],
  ['the odds of the lottery', { ...running, ...longNames, ...cards }, lotteryOdds],
  ['three kinds of odds', { ...running, ...longNames, ...rankings }, { odds: bookmaker }],
])('Nothing of a row with %s vanishes or touches on narrow phones', async (_, match, row) => {
  // The usual source comes before `...row` in the options, so a case such as `lotteryOdds` can
  // bring its own.
  const oddsSource = { companyId: OddsCompany.crown, oddsTypeList: [asian, overUnder, europe] }
  // Faults are collected over the widths and layouts and compared once, so a failure lists them
  // together, each with its place, such as `320 vertical`.
  const faults: string[] = []
  for (const width of [390, 360, 320]) {
    const shown = show(match, { isShowOdds: true, oddsSource, ...row }, width, league)
    await expect.element(shown.vertical).toBeVisible()
    for (const [layout, view] of Object.entries(shown))
      faults.push(...faultsOf(view.element(), [league]).map((fault) => `${width} ${layout}: ${fault}`))
    // Empties the page, so the test ids find the rows of the next width and not those of the last.
    document.body.replaceChildren()
  }
  expect(faults).toEqual([])
})

test('An explanation that says nothing has no place below the match', async () => {
  // The string isn't empty, but what it decodes to is. The explanation must therefore depend on
  // the decoded text.
  const { horizontal } = show({ ...running, explain: ';;;;' })
  await expect.element(horizontal).toBeVisible()
  // The drawn row and the height calculated for the list have to agree: nothing is added to the 56
  // pixels.
  expect(horizontal.element().clientHeight).toBe(56)
  expect(footballSportList.heightBelow({ explain: ';;;;' } as never, {})).toBe(0)
})

test('A followed match shows its course; the rows are as high as the list expects', async () => {
  const match = { ...running, isHasAnimationLive: true, explain2: '延期比赛' }
  const { horizontal, vertical } = show(match, { isExpanded: true, extra: process })
  await expect.element(horizontal).toBeVisible()
  const icons = [...horizontal.element().querySelectorAll<HTMLElement>('[style*="left"]')]
  // The factor turns `left` back into minutes: about 31.6 gives 30. Of three events in minute 30,
  // the second moves on to 31 and the third stands at 30 again.
  expect(icons.map(({ style }) => Math.round(Number.parseFloat(style.left) * 0.95))).toEqual([30, 31, 30])
  // Covers the course and the explanation. The latter has one line, which takes 11 + 14 = 25
  // pixels.
  const below = footballSportList.heightBelow(match as never, { isExpanded: true, extra: process })
  const awaiting = show(match, { isExpanded: true, extra: 'awaited' })
  await expect.element(awaiting.horizontal).toBeVisible()
  expect(awaiting.horizontal.element().clientHeight).toBe(horizontal.element().clientHeight)
  // The list calculates its rows with this function and doesn't measure them, so a change of the
  // style sheet that alters the height must be made there too.
  const heightOf = (isVerticalMode: boolean) =>
    rowHeight({ isVerticalMode, hasOdds: false, hasNote: false, below })
  expect(horizontal.element().clientHeight).toBe(heightOf(false))
  expect(vertical.element().clientHeight).toBe(heightOf(true))
})
