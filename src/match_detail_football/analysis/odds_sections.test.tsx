/*
 * Mounts the lottery odds and the probability widget in a real browser and compares the text they
 * show. Both tests build a protobuf message, pass it through the same model functions as the app
 * and then click through the switches. The steps build on each other, because a choice made by one
 * click still holds at the next.
 */
import { create } from '@bufbuild/protobuf'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { Choice } from '#/match_detail/kept_choice.ts'
import { type MatchPage, MatchPageContext } from '#/match_detail/match_page.ts'
import { toFootballJcOddsModel } from '#/match_detail_football/analysis/football_jc_odds_model.ts'
import { JcOdds, JcOddsDisplayType, JcOddsSwitch } from '#/match_detail_football/analysis/jc_odds.tsx'
import { toProbabilityData } from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import { MatchProbabilityWidget } from '#/match_detail_football/analysis/probability/match_probability_widget.tsx'
import { VqJcOddsSchema } from '#/match_detail_football/protos/analysis_pb.ts'
import { VqMatchProbabilityAnalysis_VqProbabilityDataSchema } from '#/match_detail_football/protos/match_probability_pb.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())

/**
 * `textContent` joins a label and its price without a space, so a cell reads like "0球9.50".
 */
const texts = (selector: string) =>
  [...document.querySelectorAll(selector)].map(({ textContent }) => textContent)

test('Each kind of lottery bets has its prices, and one that is not offered says so', async () => {
  const odds = toFootballJcOddsModel(
    create(VqJcOddsSchema, {
      sfOdds: { rf: 1, first: { win: 2, draw: 3.5, lose: 4 } },
      goalOdds: { live: { g0: 9.5, g7: 30 } },
      scoreOdds: { live: { score10: 7, score52: 300, scoreDraw: 500, score01: 8, scoreLose: 80 } },
    }),
  )
  // The switch and the table share this one choice, so a click in the switch changes what the
  // table shows.
  const type = new Choice(JcOddsDisplayType.spf)
  mount(
    <>
      <JcOddsSwitch type={type} />
      <JcOdds odds={odds} type={type} />
    </>,
  )
  await expect.element(page.getByText('+1')).toBeVisible()
  // Only the first prices were sent. The live ones are missing, which gives three dashes instead
  // of 0.00.
  expect(texts('td')).toEqual(['+1', '2.00', '3.50', '4.00', '-', '-', '-'])

  await page.getByText('总进球').click()
  expect(texts('dl > div')).toEqual([
    ...['0球9.50', '1球-', '2球-', '3球-', '4球-', '5球-', '6球-'],
    '7+球30.00',
  ])

  await page.getByText('比分').click()
  const scores = texts('dl > div')
  expect(scores).toHaveLength(31)
  // "5:2300.00" is the score 5:2 followed by its price 300.00. The order is that of the table, not
  // the order in which the message names the scores.
  expect(scores.filter((score) => !score.endsWith('-'))).toEqual([
    ...['1:07.00', '5:2300.00', '平其他500.00'],
    ...['0:18.00', '负其他80.00'],
  ])

  // The message has no `hfOdds`, so this type has no table at all, only the text for no data.
  await page.getByText('半全场').click()
  await expect.element(page.getByText('暂无数据')).toBeVisible()
})

test('The shares are those of the chosen leagues and matches, without kinds that nobody knows', async () => {
  // The draw and loss shares are left at 0, which the page has to show as 0.0% as long as `count`
  // isn't 0.
  const share = (countType: number, winScale: number, count = 10) => ({ countType, winScale, count })
  const odds = (kind: number, oddsType: number, ...probStatistics: ReturnType<typeof share>[]) => ({
    kind,
    oddsType,
    probStatistics,
  })
  // Kind 1 and odds type 7 are unknown to the app. Both entries carry the share 77, so a 77 in the
  // output would mean that one of them got through.
  const data = create(VqMatchProbabilityAnalysis_VqProbabilityDataSchema, {
    companyName: 'Crow*',
    typeDatas: [
      odds(0, 2, share(0, 33.3), share(1, 41)),
      odds(0, 7, share(0, 77)),
      odds(1, 0, share(0, 77)),
      odds(2, 0, share(0, 100), share(1, 0, 0)),
    ],
  })
  mount(
    <MatchPageContext value={{ matchId: 7 } as MatchPage<unknown>}>
      <MatchProbabilityWidget data={[toProbabilityData(data)]} />
    </MatchPageContext>,
  )
  const lines = () => texts('section > p')
  await expect.poll(lines).toEqual(['相同胜平负赢 33.3%走 0.0%输 0.0%'])
  await page.getByText('近20场').click()
  // The second statistic of the same entry, 41, replaces 33.3.
  expect(lines()).toEqual(['相同胜平负赢 41.0%走 0.0%输 0.0%'])
  await page.getByText('五大联赛').click()
  // The five leagues are now chosen with 20 matches still selected. That statistic has a count of
  // 0, so dashes stand in place of percentages.
  expect(lines()).toEqual(['相同让球胜 -平 -负 -'])
  await page.getByText('近10场').click()
  expect(lines()).toEqual(['相同让球胜 100.0%平 0.0%负 0.0%'])
})
