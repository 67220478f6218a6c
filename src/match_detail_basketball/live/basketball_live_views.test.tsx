/*
 * Mounts the points table and the odds table of the live tab in a browser and compares their rows
 * with the expected texts. The points cases start from a protobuf message, so they cover the
 * conversion to the model as well as the drawing. The odds cases skip the reply and build their
 * models with `offer`. Both read the page through `table`.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { toOddsModel } from '#/match_detail/live/live_odds.ts'
import { toBasketballMatchKaironModel } from '#/match_detail_basketball/live/basketball_match_kairon_model.ts'
import type { BasketballMatchNowOddsModel } from '#/match_detail_basketball/live/basketball_match_now_odds_model.ts'
import { BasketballMatchNowOddsWidget } from '#/match_detail_basketball/live/basketball_match_now_odds_widget.tsx'
import { MatchDetailMatchKaironWidget } from '#/match_detail_basketball/live/match_detail_match_kairon_widget.tsx'
import { VqLqAirliveBaseInfoSchema } from '#/match_detail_basketball/protos/live_score_pb.ts'

const { notStarted, first, second, third, overtime1, end } = BasketballMatchStatus

/** The rows of the table as texts, with a bar between the cells. */
const table = () =>
  page
    .getByRole('row')
    .elements()
    .map((row) => [...row.children].map((cell) => cell.textContent).join('|'))

// The last two cells hold margin and total, in the upper row for the first half and in the lower
// one for the whole match. In the second quarter the sums are 25+20=45 and 22+26=48, which gives
// -3 and 93. In the match with halves, the home side has no `homeScore3` yet, but the third period
// is running, so its cell shows 0 and the whole match stands at 40 to 35.
test.each<[string, MessageInitShape<typeof VqLqAirliveBaseInfoSchema>, string[]]>([
  ['is still to come', { matchState: notStarted }, ['未开|1|2|3|4|分差|总分', '主队||||||', '客队||||||']],
  [
    'is scoreless',
    { matchState: first },
    ['第1节|1|2|3|4|分差|总分', '主队|0||||半:0|半:0', '客队|0||||全:0|全:0'],
  ],
  [
    'has just begun',
    { matchState: first, remainTime: '11:58', homeScore1: 2 },
    ['第1节11:58|1|2|3|4|分差|总分', '主队|2||||半:2|半:2', '客队|0||||全:2|全:2'],
  ],
  [
    'is in its second quarter',
    { matchState: second, homeScore1: 25, homeScore2: 20, awayScore1: 22, awayScore2: 26 },
    ['第2节|1|2|3|4|分差|总分', '主队|25|20|||半:-3|半:93', '客队|22|26|||全:-3|全:93'],
  ],
  [
    'goes on in overtime, where one side has no points yet',
    {
      matchState: overtime1,
      ...{ homeScore1: 20, homeScore2: 20, homeScore3: 20, homeScore4: 20, homeScoreOT: 3 },
      ...{ awayScore1: 10, awayScore2: 20, awayScore3: 20, awayScore4: 30 },
    },
    ['加时1|1|2|3|4|OT|分差|总分', '主队|20|20|20|20|3|半:10|半:70', '客队|10|20|20|30|0|全:3|全:163'],
  ],
  [
    'had an overtime that only one side scored in',
    { matchState: end, homeScore1: 90, awayScore1: 90, awayScoreOT: 2 },
    ['完|1|2|3|4|OT|分差|总分', '主队|90|||||半:0|半:180', '客队|90||||2|全:-2|全:182'],
  ],
  [
    'has halves',
    { matchState: third, leagueID: 8, quarterCount: 2, homeScore1: 40, awayScore1: 30, awayScore3: 5 },
    ['下半场|上半场|下半场|分差|总分', '主队|40|0|半:10|半:70', '客队|30|5|全:5|全:75'],
  ],
])('The points of a match that %s', async (_name, info, rows) => {
  const score = toBasketballMatchKaironModel(create(VqLqAirliveBaseInfoSchema, info))
  mount(<MatchDetailMatchKaironWidget score={score} />)
  // Polling repeats the reading until the rows match, so the test doesn't depend on the moment of
  // drawing.
  await expect.poll(table).toEqual(rows)
})

/**
 * Makes present, open odds unless `state` says otherwise, since `state` is spread last. The middle
 * number is the line for a handicap or a total.
 */
const offer = (
  type: BasketballMatchNowOddsModel['type'],
  [home, draw, away]: readonly [number, number, number],
  state: Partial<BasketballMatchNowOddsModel> = {},
): BasketballMatchNowOddsModel => ({
  odds: toOddsModel({ home, draw, away }),
  type,
  isClosed: false,
  isInitial: false,
  ...state,
})

// The row 初 has the opening odds and the row 即 the present ones. A cell runs price, line and price
// together, so 0.85, -2.5 and 0.95 read `0.85-2.50.95`, and 0.874 is shown as 0.87. Undefined odds
// still draw an empty table, while a list with nothing but `odds1X2` draws none.
test.each<[string, BasketballMatchNowOddsModel[] | undefined, string[]]>([
  [
    'both markets',
    [
      offer('odds1X2', [1.5, 0, 2]),
      offer('handicap', [0.85, -2.5, 0.95], { isInitial: true }),
      offer('overUnder', [0.9, 214.5, 0.9], { isInitial: true }),
      offer('handicap', [0.9, -3, 0.9]),
      offer('overUnder', [0.874, 215.5, 0.9]),
    ],
    ['全场|让分|总分', '初|0.85-2.50.95|0.9214.50.9', '即|0.9-30.9|0.87215.50.9'],
  ],
  [
    'a closed handicap alone',
    [offer('handicap', [0, 0, 0], { isClosed: true })],
    ['全场|让分|总分', '初||', '即|封|'],
  ],
  ['nothing yet', undefined, ['全场|让分|总分', '初||', '即||']],
  ['no market that is shown', [offer('odds1X2', [1.5, 0, 2])], []],
])('The odds show %s', async (_name, odds, rows) => {
  mount(
    <>
      <BasketballMatchNowOddsWidget odds={odds} matchId={7} companyId={3} />
      <p>Drawn</p>
    </>,
  )
  // The last case expects no rows, which would also be true before anything is drawn. Waiting for
  // the paragraph behind the widget rules that out.
  await expect.element(page.getByText('Drawn')).toBeVisible()
  expect(table()).toEqual(rows)
})
