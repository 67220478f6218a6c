import { type Calendar, roundsOf } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { type Names, words } from '../season/names.ts'

/** A part of a league's season. Teams take their points along into the second part. */
export interface Stage {
  readonly id: number
  readonly names: Names
  readonly firstRound: number
  readonly rounds: number
}

/** The only league with a season in parts: the best one of country number 2. */
const stagedLeagueId = 11

const stageNames = words('常规赛 常規賽 Regular, 决赛阶段 決賽階段 Final')

/** The parts of a league's season. Most leagues have none. */
export function stagesOf(league: Competition): Stage[] {
  if (league.id !== stagedLeagueId) return []
  const rounds = roundsOf(league) / 2
  return stageNames.map((names, place) => ({ id: place + 1, names, firstRound: place * rounds, rounds }))
}

/** The two conferences, in the order in which they stand on the page. */
export const conferences: readonly { readonly id: number; readonly names: Names }[] = [
  { id: 2, names: ['西部联盟', '西部聯盟', 'West'] },
  { id: 1, names: ['东部联盟', '東部聯盟', 'East'] },
]

/** The present round, or the last round of a season that is over. It counts from 0. */
export function presentRound(
  calendar: Calendar,
  competition: Competition,
  season: number,
  now: number,
): number {
  const current = calendar.current(competition, now)
  return current.season === season ? current.round : roundsOf(competition) - 1
}

/**
 * The part of a season that a request names, or else the present one. In a league without parts it is the whole season.
 */
export function stageOf(calendar: Calendar, league: Competition, season: number, now: number, id?: string) {
  const stages = stagesOf(league)
  const present = stages.findLast(
    ({ firstRound }) => firstRound <= presentRound(calendar, league, season, now),
  )
  return (
    stages.find((stage) => String(stage.id) === id) ??
    present ?? { id: 0, firstRound: 0, rounds: roundsOf(league) }
  )
}
