import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  LqJcOdds_ScoreGapOddsSchema,
  LqJcOddsSchema,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import { openingOf } from '../analysis/analysed_sport.ts'
import { expectedPoints } from '../season/basketball_match.ts'
import type { Fixture } from '../season/calendar.ts'
import { basketballOddsBefore, type Market } from '../season/odds.ts'

/** The lottery has odds like a bookmaker's, but no number among the bookmakers. */
const lotteryId = 0

/** Users bet on how many points a side wins by, in bands. These are the bands' lowest numbers. */
const bands = [1, 6, 11, 16, 21, 26]
/** How far the results of matches lie from what was expected, in points. */
const spread = 7

/** The price of each band. The less likely it is, the more it pays. */
function gapPrices(lead: number): number[] {
  const chanceOfMore = (points: number) => 1 / (1 + Math.exp((points - lead) / spread))
  return bands.map((from, index) => {
    const next = bands[index + 1]
    const chance = chanceOfMore(from - 0.5) - (next === undefined ? 0 : chanceOfMore(next - 0.5))
    return Math.min(Math.round(85 / chance) / 100, 500)
  })
}

function gaps(fixture: Fixture): MessageInitShape<typeof LqJcOdds_ScoreGapOddsSchema> {
  const [home, away] = expectedPoints(fixture)
  const [home15, home610, home1115, home1620, home2125, home26] = gapPrices(home - away)
  const [away15, away610, away1115, away1620, away2125, away26] = gapPrices(away - home)
  return {
    ...{ home15, home610, home1115, home1620, home2125, home26 },
    ...{ away15, away610, away1115, away1620, away2125, away26 },
  }
}

/** All that the lottery offers on a match. */
export function basketballLotteryOdds(fixture: Fixture, at: number): MessageInitShape<typeof LqJcOddsSchema> {
  const [first, live] = [openingOf(fixture, at), at].map((time) =>
    basketballOddsBefore(fixture, lotteryId, time),
  )
  const priced = ({ home, away, line }: Market, sign: 1 | -1) => ({
    win: home,
    lose: away,
    rf: line === undefined ? undefined : line * sign,
  })
  return {
    scheduleId: fixture.id,
    homeTeamId: fixture.homeId,
    guestTeamId: fixture.awayId,
    sfOdds: { first: priced(first!.result, 1), live: priced(live!.result, 1) },
    // Bookmakers write the points that the home side gives, the lottery those that it gets.
    rfsfOdds: { first: priced(first!.handicap, -1), live: priced(live!.handicap, -1) },
    goalsOdds: { first: priced(first!.total, 1), live: priced(live!.total, 1) },
    scoreOdds: { scoreLive: gaps(fixture) },
  }
}
