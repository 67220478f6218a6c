/*
 * Mounts the full scoreboard and the folded score in a browser and checks their texts, colours,
 * accessible names and layout. `showHeader` fills a header with defaults, lets a test override
 * them and shows both forms at once. The clock is fixed, so the minutes played come out the same
 * on every run.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { MatchPageContext } from '#/match_detail/match_page.ts'
import {
  FootballFoldedScore,
  FootballScoreboard,
} from '#/match_detail_football/header/football_scoreboard.tsx'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'

const { notStarted, postpone, firstHalf, half, end } = FootballMatchStatus
/**
 * Months count from 0, so 4 is May, which the tests expect as `05-11`.
 */
const now = new Date(2024, 4, 11, 21)

const services = servicesOf(
  [ITimeService, { now: () => now }],
  [IAppConfigService, { openControl: new ValueSubject({ isOpenTeamHomepage: true } as OpenControlModel) }],
)

/**
 * Written the way `getComputedStyle` reports colours; a hex value would not equal its result.
 */
const red = 'rgb(254, 59, 24)'
const blue = 'rgb(83, 166, 243)'
const white = 'rgb(255, 255, 255)'

const showHeader = (fields: Partial<MatchBaseModel>) => {
  // The half began 50 minutes before `now`, which is 5 beyond 45 and appears as `45+5'` in the
  // first half. The cast allows fields to be missing, and the cases below rely on that.
  const header = {
    homeName: '主队',
    homeNameSuffix: '英超3',
    awayName: '客队',
    matchTime: new Date(2024, 4, 11, 19, 30),
    halfStartTime: new Date(now.getTime() - 50 * 60_000),
    ...fields,
  } as MatchBaseModel
  mount(
    <MatchPageContext value={{ matchId: 7 } as never}>
      <div data-testid="board" style={{ width: 360 }}>
        <FootballScoreboard header={header} />
      </div>
      <div data-testid="folded">
        <FootballFoldedScore header={header} />
      </div>
    </MatchPageContext>,
    { services },
  )
}

// After the fields come the text of the board, that of the folded header and, for some, the colour
// of the score. `500245+5'1030` reads as 500, 2, 45+5', 1, 030: the 5 home corners come first, the
// 3 is the away yellow cards, and missing counts show as 0. Missing half scores give `(-:-)`,
// while real zeros give `(0:0)`.
test.each<[string, Partial<MatchBaseModel>, string, string, string?]>([
  ['not started', { matchStatus: notStarted, extraInfoFirst: ' ' }, '主队[英超3]VS05-11 19:30客队', 'VS'],
  ['called off', { matchStatus: postpone }, '主队[英超3]推迟05-11 19:30客队', '推迟'],
  [
    'in added time',
    { matchStatus: firstHalf, homeScore: 2, awayScore: 1, addedTime: 4, homeCorners: 5, awayYellowCards: 3 },
    "主队[英超3]245+5'1(-:-)05-11 19:30补4'客队",
    "500245+5'1030",
    white,
  ],
  [
    'at half time',
    { matchStatus: half, homeScore: 2, awayScore: 1, homeHalfScore: 2, awayHalfScore: 1 },
    '主队[英超3]2中1(2:1)05-11 19:30客队',
    '0002中1000',
    blue,
  ],
  [
    'over',
    {
      matchStatus: end,
      homeScore: 0,
      awayScore: 0,
      homeHalfScore: 0,
      awayHalfScore: 0,
      addedTime: 0,
      extraInfoSecond: '晴',
    },
    '主队[英超3]0完0(0:0)05-11 19:30客队晴',
    '0000完0000',
    red,
  ],
])('a match that is %s', async (_name, fields, board, folded, scoreColor) => {
  showHeader(fields)
  // Waits for the rendering, because the texts are then read once, without a retry.
  await expect.element(page.getByTestId('folded')).toBeVisible()
  const textOf = (id: string) => page.getByTestId(id).element().textContent
  expect([textOf('board'), textOf('folded')]).toEqual([board, folded])
  const score = page.getByTestId('board').element().querySelector('b')!
  // The first two cases name no colour and skip this check.
  if (scoreColor) expect(getComputedStyle(score).color).toBe(scoreColor)
})

test('screen readers say the score as a whole, also in the folded header', async () => {
  showHeader({ matchStatus: half, homeScore: 2, awayScore: 1 })
  const score = page.getByRole('img', { name: '主队 2:1 客队', exact: true })
  // Two images, since the board and the folded header both carry the label. Polling allows for the
  // time until they are rendered.
  await expect.poll(() => score.all()).toHaveLength(2)
})

test('long names and a long line about the weather push no team aside', async () => {
  showHeader({
    homeName: 'Borussia Mittelrhein Reserves Under 23 Youth Academy',
    extraInfoFirst: '圣安德列斯纪念体育场（中立场）',
    extraInfoSecond: '多云转小雨局部雷阵雨 18℃~24℃',
  })
  const board = page.getByTestId('board')
  await expect.element(board.getByText('客队')).toBeVisible()
  // Takes the first two pictures in document order as home and away, so a picture placed before
  // them would break the measurement.
  const [home, away] = [...board.element().querySelectorAll('img, svg')].map((it) =>
    it.getBoundingClientRect(),
  )
  const { left, right } = board.element().getBoundingClientRect()
  // The outer gaps must match to within half a pixel: with 12 on the left, 12.4 on the right
  // passes and 13 fails.
  expect(home!.left - left).toBeCloseTo(right - away!.right, 0)
})
