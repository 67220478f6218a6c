/*
 * Turns the goals expected of both teams into the prices of a lottery's bets. Chances of single
 * scores are summed into goal counts and groups of scores, and each sum goes through price, which
 * leaves out what is too unlikely. Winner and handicap prices are read from the season's odds
 * instead, at the opening and at the given moment. The other bets have live prices alone.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  VqJcOdds_VqOddsValueSchema,
  VqJcOddsSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { openingOf } from '../analysis/analysed_sport.ts'
import type { Fixture, Pair } from '../season/calendar.ts'
import { lotteryGoals, lotteryOdds, type Market } from '../season/odds.ts'
import { allScores, halfAndFullChances, scoreChances } from './goal_chances.ts'

type Prices = MessageInitShape<typeof VqJcOdds_VqOddsValueSchema>

/** The scores that users can bet on, in the order of the messages. */
const homeWins = ['10', '20', '21', '30', '31', '32', '40', '41', '42', '50', '51', '52']
const draws = ['00', '11', '22', '33']
/**
 * Swaps the digits of the home wins, so '20' becomes '02', and keeps their order. A score added to
 * the home wins gets its mirror image here.
 */
const awayWins = homeWins.map((score) => `${score[1]}${score[0]}`)

/** The lottery's price for something of this probability. There is none if the lottery thinks it impossible. */
const price = (probability: number): number | undefined =>
  probability < 0.001 ? undefined : Math.max(Math.round(88 / probability) / 100, 1.01)

function goalPrices(expected: Pair): Prices {
  const chanceOf = scoreChances(expected)
  const prices = [0, 1, 2, 3, 4, 5, 6, 7].map((goals) => {
    // The last group gathers seven goals and more, because the sum is capped: 5-4 has nine goals
    // but counts as 7.
    const scores = allScores.filter(([home, away]) => Math.min(home + away, 7) === goals)
    // A summed chance of 0.25 gives 88 / 0.25 = 352, which is a price of 3.52.
    return price(scores.reduce((sum, [home, away]) => sum + chanceOf(home, away), 0))
  })
  const [g0, g1, g2, g3, g4, g5, g6, g7] = prices
  return { g0, g1, g2, g3, g4, g5, g6, g7 }
}

function scorePrices(expected: Pair): Prices {
  const chanceOf = scoreChances(expected)
  const listed = [...homeWins, ...draws, ...awayWins]
  const prices = listed.map((score) => [`score${score}`, price(chanceOf(Number(score[0]), Number(score[1])))])
  // Prices the scores outside the list by the sign of the goal difference: 1 for home wins, 0 for
  // draws, -1 for away wins. A 4-4 thus counts towards scoreDraw, while 3-3 has its own price.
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

/**
 * The keys of the chances become field names with hf in front, so they must match the names in the
 * message.
 */
const halfAndFullPrices = (expected: Pair): Prices =>
  Object.fromEntries([...halfAndFullChances(expected)].map(([key, chance]) => [`hf${key}`, price(chance)]))

const onWinner = ({ home, draw, away }: Market): Prices => ({ win: home, draw, lose: away })

/** All that the lottery offers on a match. Its first prices came out three days before the match. */
export function footballLotteryOdds(fixture: Fixture, at: number): MessageInitShape<typeof VqJcOddsSchema> {
  const expected = lotteryGoals(fixture, at)
  const [first, live] = [lotteryOdds(fixture, openingOf(fixture, at)), lotteryOdds(fixture, at)]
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
