import type { AnalysedSport } from '../analysis/analysed_sport.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { hasHalves } from '../season/basketball_match.ts'
import { pairOf } from '../season/calendar.ts'
import { inLanguage } from '../season/names.ts'
import { basketballOddsBefore, linesOf } from '../season/odds.ts'

/** A team's form is told by this many of its last matches. */
export const lastMatches = 10

export const teamName = (teamId: number, lang: string): string => inLanguage(basketballTeamName(teamId), lang)

/**
 * The share of a match's points that each part with a result has: the whole match, its first half, its first quarter.
 */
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
  lines: (fixture, bookmakerId, at, part) =>
    linesOf(basketballOddsBefore(fixture, bookmakerId, at, partShares[part])),
})
