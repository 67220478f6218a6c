/*
 * Prices the less common bets on a match: scores, goals, half-times, the first goal and cards. The
 * goal bets start from the expected goals of both teams, whose score chances are summed and turned
 * into prices. Card odds come from seeded chance instead, so the same match and time step give the
 * same odds again. Leagues that aren't hot get a shorter message, and no card odds.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  IndexGeneralOdds_OneResponse_BanQuanChangSchema,
  IndexGeneralOdds_OneResponse_BoDanSchema,
  IndexGeneralOdds_OneResponseSchema,
  PenaltyCardOdds_OddItemSchema,
} from '#/match_detail_football/protos/odds_pb.ts'
import { crownId, openingOf, otherId, seconds } from '../analysis/analysed_sport.ts'
import type { Fixture, Pair } from '../season/calendar.ts'
import { lotteryGoals, stepStart } from '../season/odds.ts'
import { chance } from '../season/random.ts'
import { allScores, halfAndFullChances, scoreChances } from './goal_chances.ts'

/**
 * A chance of 0.5 gives 92 / 0.5 = 184, so 1.84. The limits keep prices from 1.01 to 300. A chance
 * of 0 divides to Infinity and ends at 300.
 */
const price = (probability: number) => Math.min(Math.max(Math.round(92 / probability) / 100, 1.01), 300)

/** The scores that users can bet on, in the order of the message. The winner's goals stand first. */
const wins = ['10', '20', '21', '30', '31', '32', '40', '41', '42', '43']

function scorePrices(expected: Pair): MessageInitShape<typeof IndexGeneralOdds_OneResponse_BoDanSchema> {
  const chanceOf = scoreChances(expected)
  // Home goals come first here. Guest wins therefore pass the digits of the score in reverse:
  // guest21 is the chance of 1-2.
  const priceOf = (home: string | undefined, away: string | undefined) =>
    price(chanceOf(Number(home), Number(away)))
  return Object.fromEntries([
    ...wins.map((score) => [`home${score}`, priceOf(score[0], score[1])]),
    ...wins.map((score) => [`guest${score}`, priceOf(score[1], score[0])]),
    ...['00', '11', '22', '33', '44'].map((score) => [`draw${score}`, priceOf(score[0], score[1])]),
  ])
}

/**
 * The letters of a half-time and full-time key, as words for the field names. The key 'wd' becomes
 * homeDraw.
 */
const results = { w: 'Home', d: 'Draw', l: 'Guest' } as Record<string, string>

const halfAndFullPrices = (
  expected: Pair,
): MessageInitShape<typeof IndexGeneralOdds_OneResponse_BanQuanChangSchema> =>
  Object.fromEntries(
    [...halfAndFullChances(expected)].map(([[half, full], probability]) => [
      `${results[half!]!.toLowerCase()}${results[full!]}`,
      price(probability),
    ]),
  )

/** The odds on scores, goals and half-times. Small leagues have only the most popular ones. */
export function generalOdds(
  fixture: Fixture,
  now: number,
): MessageInitShape<typeof IndexGeneralOdds_OneResponseSchema> {
  const expected = lotteryGoals(fixture, now)
  const chanceOf = scoreChances(expected)
  // Adds up the chances of the scores whose total of goals passes the test, then prices the sum.
  const ofGoals = (isMeant: (goals: number) => boolean) =>
    price(
      allScores
        .filter(([home, away]) => isMeant(home + away))
        .reduce((sum, [home, away]) => sum + chanceOf(home, away), 0),
    )
  const common = {
    oddsID: fixture.id,
    modifyTime: seconds(stepStart(fixture, now, false)),
    goals: {
      goals01: ofGoals((goals) => goals < 2),
      goals23: ofGoals((goals) => goals === 2 || goals === 3),
      goals46: ofGoals((goals) => goals > 3 && goals < 7),
      goals7up: ofGoals((goals) => goals > 6),
    },
    oddsEven: {
      singleOdds: ofGoals((goals) => goals % 2 === 1),
      doubleOdds: ofGoals((goals) => goals % 2 === 0),
    },
  }
  if (!fixture.competition.isHot) return common
  const [home, away] = expected
  const anyGoal = 1 - chanceOf(0, 0)
  // Shares the chance of any goal in proportion to the expected goals. With 1.5 against 1 and a
  // chance of 0.9, the home side gets 0.54 and the guests 0.36.
  const ofHome = (anyGoal * home) / (home + away)
  // The factor 1.02 moves a little chance from the guests to the home side, so both still add up
  // to anyGoal and only the split changes.
  return {
    ...common,
    boDan: scorePrices(expected),
    banQuan: halfAndFullPrices(expected),
    specialGoal: {
      companyId: crownId,
      homeFirst: price(ofHome),
      homeAfter: price(ofHome * 1.02),
      guestFirst: price(anyGoal - ofHome),
      guestAfter: price(anyGoal - ofHome * 1.02),
      noGoal: price(chanceOf(0, 0)),
    },
  }
}

/** The odds on yellow and red cards before a match. */
export function cardOdds(
  fixture: Fixture,
  now: number,
): MessageInitShape<typeof PenaltyCardOdds_OddItemSchema>[] {
  if (!fixture.competition.isHot) return []
  // Gives lines in steps of a half: a chance of 0.6 makes 2.4, rounded to 2, and so a line of 0.
  // The match alone decides it, so both bookmakers and both moments share one line.
  const line = Math.round(chance(31, fixture.id) * 4) / 2 - 1
  return [crownId, otherId].map((companyId) => {
    const at = (time: number) => {
      // The seed holds the start of the time step rather than the time, so prices stay still
      // within a step. A chance of 0.5 moves them by 0.08.
      const moved = Math.round(chance(fixture.id, companyId, stepStart(fixture, time, false)) * 16) / 100
      return {
        let: { homeOdd: 0.86 + moved, awayOdd: 1.02 - moved, pankou: line },
        total: { homeOdd: 1.02 - moved, awayOdd: 0.86 + moved, pankou: 4.5 },
        standard: { homeOdd: 2.1 + moved - line / 2, drawOdd: 4.5, awayOdd: 2.4 - moved + line / 2 },
      }
    }
    const [first, real] = [at(openingOf(fixture, now)), at(now)]
    return {
      companyId,
      firstLetOdds: first.let,
      realLetOdds: real.let,
      firstOuOdds: first.total,
      realOuOdds: real.total,
      firstStandardOdds: first.standard,
      realStandardOdds: real.standard,
    }
  })
}
