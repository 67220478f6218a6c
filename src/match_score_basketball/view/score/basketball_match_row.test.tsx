/*
 * Tests of the basketball row in a real browser, because heights, overlaps and clipped text need
 * true layout. The helper show mounts one match in three layouts at once and returns a lookup by
 * layout name. The tests then check the text that is read, the height the list reckons with, where
 * a tap on the odds leads, and that long content fits on narrow phones.
 */
import '#/ui/theme/base.css'
import '#/ui/theme/text_styles.css'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { MatchRowProps } from '#/match_score/row/match_row.ts'
import { rowHeight } from '#/match_score/row/row_height.ts'
import { faultsOf } from '#/match_score/row/test_row_layout.ts'
import { defaultLiveSetting } from '#/match_score/setting/live_setting_service.ts'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import {
  BasketballMatchRow,
  type BasketballRow,
} from '#/match_score_basketball/view/score/basketball_match_row.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'

const { notStarted, third, halftime, end } = BasketballMatchStatus
const { asian, overUnder } = OddsType
/**
 * 5 January 2024, 21:00, as months count from 0. It is both the clock's time and the default match
 * time, so the rows read 21:00 with no date although isShowDate is set.
 */
const now = new Date(2024, 0, 5, 21)
const setting = { ...defaultLiveSetting(''), isIfFollowedShowNote: false }
const onItemTap = vi.fn()

/**
 * A match in its third quarter. The quarters add up to the totals: 25 + 30 + 23 = 78 and 24 + 41 +
 * 36 = 101. Only the home side has an overtime score, so the overtime column must stay away.
 */
const running: Partial<BasketballMatchModel> = {
  status: third,
  remainTimeString: '05:32',
  homeScore: 78,
  awayScore: 101,
  stHomeScore: 25,
  stAwayScore: 24,
  ndHomeScore: 30,
  ndAwayScore: 41,
  rdHomeScore: 23,
  rdAwayScore: 36,
  otHomeScore: 5,
  letGoal: -3.5,
  overUnder: 210,
}
/**
 * The prices all differ, so a test can find one cell by its text alone.
 */
const odds = {
  scheduleId: 7,
  companyId: 3,
  oddsList: [
    { oddsType: asian, handicap: -3.5, firstOdds: 0.9, secondOdds: 0.94 },
    { oddsType: overUnder, handicap: 210, firstOdds: 0.88, secondOdds: 0.96 },
  ],
}

/**
 * The time and the language are fixed, since the expected texts contain a clock time and Chinese
 * words.
 */
const services = servicesOf(
  [ITimeService, { now: () => now }],
  [IAppService, { languageType: new ValueSubject(LanguageType.mandarin) }],
)

// onItemTap is shared by the whole module, so its calls must be cleared or they would count in the
// next test. The void keeps the hook from returning a value to vitest.
beforeEach(() => void vi.clearAllMocks())

/**
 * The match and row given here are spread over the defaults, so a test names only what matters to
 * it. An explicit undefined counts too: odds: undefined removes the default odds.
 */
function show(
  match: Partial<BasketballMatchModel>,
  row: Partial<BasketballRow> = {},
  width = 390,
  shortName = 'NBA',
) {
  // The settings that choose the layout: simple shows the points of the quarters, data shows the
  // odds in their place.
  const layouts = {
    horizontal: {},
    simple: { isVerticalMode: true, isProfessional: false },
    data: { isVerticalMode: true, isProfessional: true },
  }
  const propsOf = (layout: object): MatchRowProps<never, BasketballRow> => ({
    schedule: {
      league: { id: 1, shortName },
      match: { id: 7, status: notStarted, matchTime: now, homeTeam: '湖人', awayTeam: '雷霆', ...match },
    } as never,
    actions: { onItemTap },
    isShowDate: true,
    row: {
      setting: { ...setting, ...layout },
      isShowOdds: true,
      isFollowed: false,
      oddsSource: { companyId: OddsCompany.crown, oddsTypeList: [asian, overUnder] },
      odds,
      ...row,
    },
  })
  mount(
    <div style={{ width }}>
      {Object.entries(layouts).map(([name, layout]) => (
        <div key={name} data-testid={name}>
          <BasketballMatchRow {...propsOf(layout)} />
        </div>
      ))}
    </div>,
    { services },
  )
  // The lookup goes by test id over the whole page, so a test that calls show twice must empty the
  // body in between.
  return (name: keyof typeof layouts) => page.getByTestId(name)
}

// Whitespace is collapsed in the comparison, and numbers of neighbouring cells run together. In
// the running match, 25243041233678101 is 25 24, 30 41, 23 36 and then the totals 78 101. Once
// otAwayScore is 9, the overtime is complete and 5 9 appears before the totals. The halftime case
// has an explanation but is neither expanded nor extra, so it must not show it.
test.each<[Partial<BasketballMatchModel>, Partial<BasketballRow>, string, string, string]>([
  [
    { awayRanking: '东5' },
    { odds: undefined },
    'NBA21:00湖人VS雷霆[东5]',
    'NBA21:00湖人雷霆[东5]',
    'NBA21:00湖人雷霆[东5]',
  ],
  [
    running,
    {},
    'NBA21:00第3节05:32让:-3.5 总:210湖人78:101雷霆0.90-3.50.940.882100.96',
    'NBA21:00第3节05:32让:-3.5总:210湖人雷霆25243041233678101',
    'NBA21:00第3节05:32让:-3.5总:210湖人雷霆0.90-3.50.940.882100.9678101',
  ],
  [
    { ...running, status: halftime, explain: '暂停<br>主队' },
    { isShowOdds: false },
    'NBA21:00中场湖人78:101雷霆',
    'NBA21:00中场湖人雷霆25243041233678101',
    'NBA21:00中场湖人雷霆78101',
  ],
  [
    { ...running, status: end, otAwayScore: 9, explain: '加时<br>获胜' },
    { isShowOdds: false, extra: true },
    'NBA21:00完湖人78:101雷霆加时 获胜',
    'NBA21:00完湖人雷霆2524304123365978101加时 获胜',
    'NBA21:00完湖人雷霆78101加时 获胜',
  ],
])('The match %j with %j reads %j, with quarters %j, with odds %j', async (match, row, ...texts) => {
  const shown = show(match, row)
  await expect.element(shown('horizontal')).toHaveTextContent(texts[0])
  await expect.element(shown('simple')).toHaveTextContent(texts[1])
  await expect.element(shown('data')).toHaveTextContent(texts[2])
  // The accessible name says VS until there is a score.
  const name = match.homeScore === undefined ? '湖人 VS 雷霆' : '湖人 78:101 雷霆'
  // This reads the page at once without retrying, so it relies on the awaited checks above to have
  // seen the rows.
  expect(page.getByRole('button', { name, exact: true }).all()).toHaveLength(3)
})

// A list that computes heights in advance would misplace its rows if a real row differed, so the
// rendered height is compared with the reckoned one, with the explanation and without it.
test.each([true, false])('The rows are as high as the list expects (explained: %s)', async (extra) => {
  const match = { ...running, explain: '加时<br>获胜' }
  const shown = show(match, { isShowOdds: false, extra })
  await expect.element(shown('horizontal')).toBeVisible()
  // The same match and extra go to the list's own function as to the rendered row, so both decide
  // alike whether the explanation counts.
  const below = basketballSportList.heightBelow(match as never, { extra })
  const heightOf = (isVerticalMode: boolean) =>
    rowHeight({ isVerticalMode, hasOdds: false, hasNote: false, below })
  expect(shown('horizontal').element().clientHeight).toBe(heightOf(false))
  expect(shown('simple').element().clientHeight).toBe(heightOf(true))
})

// Navigation is replaced by a stub, so a click only records the page it would open.
test('Odds open the page of their bookmaker; those of the lottery have none', async () => {
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  // 0.88 is the first price of the overUnder line, hence the odds type expected below.
  await userEvent.click(show(running)('horizontal').getByText('0.88'))
  expect(navigate.mock.calls.map(([page]) => page.toJson())).toEqual([
    { matchId: 7, oddsType: overUnder, companyId: 3 },
  ])
  // Without this the first rows would remain and the lookup by test id would find two horizontal
  // ones.
  document.body.replaceChildren()
  const source = { companyId: OddsCompany.jz, oddsTypeList: [asian] }
  // The force option clicks without waiting for the element to be ready for it.
  await userEvent.click(show(running, { oddsSource: source })('horizontal').getByText('0.90'), {
    force: true,
  })
  // The one navigation is still that of the first click, and neither click reached the tap handler
  // of the row.
  expect([navigate.mock.calls.length, onItemTap.mock.calls.length]).toEqual([1, 0])
})

const league = '塞内加尔星耀联赛'
const longNames = { homeTeam: '俄克拉荷马城雷霆', awayTeam: '明尼苏达森林狼青年队' }
const rankings = { homeRanking: '西11', awayRanking: '西部15' }
const lottery = { matchNo: '周日302', isJcSinglePass: true, videoFlag1: true }
/**
 * Completes the running match with a fourth quarter and both overtime scores, so that all five
 * columns of points are filled.
 */
const overtime = { thHomeScore: 33, thAwayScore: 10, otHomeScore: 12, otAwayScore: 9 }
/**
 * On the day before the fixed now, so the date competes for room in the top line.
 */
const yesterday = new Date(2024, 0, 4, 23, 30)

test.each<[string, Partial<BasketballMatchModel>, Partial<BasketballRow>]>([
  ['long names and rankings', { ...running, ...longNames, ...rankings }, { articleNum: 1 }],
  ['an overtime', { ...running, ...longNames, ...rankings, ...overtime, status: end }, {}],
  ['a full top line', { ...running, ...lottery, remainTimeString: '00:04.7' }, {}],
  ['another day', { ...running, ...lottery, remainTimeString: '00:04.7', matchTime: yesterday }, {}],
])('Nothing of a row with %s vanishes or touches on narrow phones', async (_, match, row) => {
  // Collected over both widths and all three layouts before the single check, so a failure lists
  // every fault, each starting with its width and layout, such as "360 data".
  const faults: string[] = []
  for (const width of [390, 360]) {
    const shown = show(match, row, width, league)
    await expect.element(shown('data')).toBeVisible()
    for (const layout of ['horizontal', 'simple', 'data'] as const)
      faults.push(
        ...faultsOf(shown(layout).element(), [league]).map((fault) => `${width} ${layout}: ${fault}`),
      )
    // The next width uses the same test ids, so the rows of this one must go first.
    document.body.replaceChildren()
  }
  expect(faults).toEqual([])
})
