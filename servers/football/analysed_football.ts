import { type AnalysedSport, crownId } from '../analysis/analysed_sport.ts'
import { type Fixture, pairOf } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { playedMatches } from '../season/history.ts'
import { inLanguage } from '../season/names.ts'
import { footballOddsBefore, linesOf } from '../season/odds.ts'

export const teamName = (teamId: number, lang: string): string => inLanguage(footballTeamName(teamId), lang)

const parts = ['full', 'half'] as const

export const analysedFootball = (football: Football): AnalysedSport => ({
  sport: football,
  teamName: footballTeamName,
  scores: (fixture) => [football.resultOf(fixture)!.score, football.outcomeOf(fixture).half],
  lines: (fixture, bookmakerId, at, part) =>
    linesOf(footballOddsBefore(fixture, bookmakerId, at, parts[part])),
})

const shownAtMost = 30

/** Earlier matches of the two teams; each list has the newest first. `eve` is the time by which they were over. */
export interface History {
  readonly eve: number
  readonly meetings: readonly Fixture[]
  readonly ofHome: readonly Fixture[]
  readonly ofAway: readonly Fixture[]
}

/** The matches that were over before this one began, or that are over by now. */
export function historyOf(football: Football, fixture: Fixture, now: number): History {
  const { homeId, awayId } = fixture
  const eve = football.eveOf(fixture, now)
  const played = (...teamIds: readonly number[]) => playedMatches(football, teamIds, eve, shownAtMost)
  return { eve, meetings: played(homeId, awayId), ofHome: played(homeId), ofAway: played(awayId) }
}

export interface Tally {
  readonly count: number
  readonly won: number
  readonly drawn: number
  readonly lost: number
  readonly scored: number
  readonly conceded: number
}

export function tallyOf(football: Football, teamId: number, matches: readonly Fixture[]): Tally {
  const goals = matches.map((match) => {
    const { score } = football.resultOf(match)!
    return match.homeId === teamId ? score : pairOf((side) => score[1 - side]!)
  })
  const countOf = (sign: number) => goals.filter(([own, other]) => Math.sign(own - other) === sign).length
  const sumOf = (side: 0 | 1) => goals.reduce((sum, pair) => sum + pair[side], 0)
  return {
    count: matches.length,
    won: countOf(1),
    drawn: countOf(0),
    lost: countOf(-1),
    scored: sumOf(0),
    conceded: sumOf(1),
  }
}

/** Above 0 if the favourite beat the handicap. Without a handicap, the side with the lower price is the favourite. */
export function favouriteResult(football: Football, match: Fixture): number {
  const [home, away] = football.resultOf(match)!.settled
  const { handicap } = footballOddsBefore(match, crownId, match.startsAt)
  const isHome = (handicap.line || handicap.away - handicap.home) >= 0
  return Math.sign(home - away - handicap.line!) * (isHome ? 1 : -1)
}
