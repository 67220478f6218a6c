import type { AnalysedSport } from '../analysis/analysed_sport.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { hasHalves } from '../season/basketball_match.ts'
import { pairOf } from '../season/calendar.ts'
import { inLanguage } from '../season/names.ts'
import { basketballOddsBefore } from '../season/odds.ts'

/** How many of a team's matches tell its form. */
export const lastMatches = 10

export const teamName = (teamId: number, lang: string): string => inLanguage(basketballTeamName(teamId), lang)

/** Of a match's points, by the parts that have a result. */
const partShares = [1, 0.5, 0.25]

export const analysedBasketball = (basketball: Basketball): AnalysedSport => ({
  sport: basketball,
  teamName: basketballTeamName,
  scores: (fixture) => {
    const { quarters } = basketball.outcomeOf(fixture)
    const half = pairOf((side) => quarters[0]![side] + quarters[1]![side])
    const { score } = basketball.resultOf(fixture)!
    return hasHalves(fixture) ? [score, half] : [score, half, quarters[0]!]
  },
  lines: (fixture, bookmakerId, at, part) => {
    const { handicap, total } = basketballOddsBefore(fixture, bookmakerId, at, partShares[part])
    return { handicap: handicap.line!, total: total.line! }
  },
})
