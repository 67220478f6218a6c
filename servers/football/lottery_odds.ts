import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  VqJcOdds_VqOddsValueSchema,
  VqJcOddsSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { openingOf } from '../analysis/analysed_sport.ts'
import { type Fixture, type Pair, pairOf } from '../season/calendar.ts'
import { goalChances, halfShare, lotteryGoals, lotteryOdds, type Market } from '../season/odds.ts'

type Prices = MessageInitShape<typeof VqJcOdds_VqOddsValueSchema>

/** More goals than a side ever scores. */
const goalCounts = Array.from({ length: 12 }, (_, goals) => goals)
/** In the order in which the messages list them. */
const homeWins = ['10', '20', '21', '30', '31', '32', '40', '41', '42', '50', '51', '52']
const draws = ['00', '11', '22', '33']
const awayWins = homeWins.map((score) => `${score[1]}${score[0]}`)

/** Nothing for what the lottery thinks impossible. */
const price = (probability: number): number | undefined =>
  probability < 0.001 ? undefined : Math.max(Math.round(88 / probability) / 100, 1.01)

/** The chance of each score, the home side's goals first. */
function scoreChances(expected: Pair): (home: number, away: number) => number {
  const [home, away] = expected.map((mean) => {
    const chances = [Math.exp(-mean)]
    for (const goals of goalCounts.slice(1)) chances.push((chances[goals - 1]! * mean) / goals)
    return chances
  })
  return (scored, conceded) => home![scored]! * away![conceded]!
}

const allScores = goalCounts.flatMap((home) => goalCounts.map((away): Pair => [home, away]))

function goalPrices(expected: Pair): Prices {
  const chanceOf = scoreChances(expected)
  const prices = [0, 1, 2, 3, 4, 5, 6, 7].map((goals) => {
    const scores = allScores.filter(([home, away]) => Math.min(home + away, 7) === goals)
    return price(scores.reduce((sum, [home, away]) => sum + chanceOf(home, away), 0))
  })
  const [g0, g1, g2, g3, g4, g5, g6, g7] = prices
  return { g0, g1, g2, g3, g4, g5, g6, g7 }
}

function scorePrices(expected: Pair): Prices {
  const chanceOf = scoreChances(expected)
  const listed = [...homeWins, ...draws, ...awayWins]
  const prices = listed.map((score) => [`score${score}`, price(chanceOf(Number(score[0]), Number(score[1])))])
  const others = (sign: number) =>
    price(
      allScores
        .filter(([home, away]) => Math.sign(home - away) === sign && !listed.includes(`${home}${away}`))
        .reduce((sum, [home, away]) => sum + chanceOf(home, away), 0),
    )
  return {
    ...(Object.fromEntries(prices) as Prices),
    scoreWin: others(1),
    scoreDraw: others(0),
    scoreLose: others(-1),
  }
}

function halfAndFullPrices(expected: Pair): Prices {
  const chanceOf = scoreChances(pairOf((side) => expected[side] * halfShare))
  const rest = pairOf((side) => expected[side] * (1 - halfShare))
  const chances = new Map<string, number>()
  for (const [home, away] of allScores) {
    const half = 'wdl'[1 - Math.sign(home - away)]!
    for (const [index, chance] of goalChances(rest, home - away).entries()) {
      const key = `hf${half}${'wdl'[index]}`
      chances.set(key, (chances.get(key) ?? 0) + chanceOf(home, away) * chance)
    }
  }
  return Object.fromEntries([...chances].map(([key, chance]) => [key, price(chance)])) as Prices
}

const onWinner = ({ home, draw, away }: Market): Prices => ({ win: home, draw, lose: away })

/** All that the lottery offers on a match; the first prices are three days old at its kick-off. */
export function footballLotteryOdds(fixture: Fixture, at: number): MessageInitShape<typeof VqJcOddsSchema> {
  const expected = lotteryGoals(fixture, at)
  const [first, live] = [lotteryOdds(fixture, openingOf(fixture)), lotteryOdds(fixture, at)]
  return {
    homeTeamId: fixture.homeId,
    guestTeamId: fixture.awayId,
    sfOdds: { rf: live.handicap.line, first: onWinner(first.handicap), live: onWinner(live.handicap) },
    wlOdds: { first: onWinner(first.result), live: onWinner(live.result) },
    goalOdds: { live: goalPrices(expected) },
    scoreOdds: { live: scorePrices(expected) },
    hfOdds: { live: halfAndFullPrices(expected) },
  }
}
