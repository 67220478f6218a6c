import type { Pair } from './calendar.ts'
import { type Competition, placeOf } from './competition.ts'
import type { Names } from './names.ts'

/** A team that has won this many matches has won the series. */
const winsNeeded = 4
export const seriesLength = 2 * winsNeeded - 1
/** A stage begins with a round without matches. So the teams are known a day before the first match. */
const stageLength = 1 + seriesLength

export const playOffStages = ['first', 'quarter', 'semi', 'final'] as const
export type PlayOffStage = (typeof playOffStages)[number]

export const playOffStageNames: Readonly<Record<PlayOffStage, Names>> = {
  first: ['首轮', '首輪', 'First round'],
  quarter: ['次轮', '次輪', 'Second round'],
  semi: ['半决赛', '半決賽', 'Semi-finals'],
  final: ['总决赛', '總決賽', 'Finals'],
}

/** The stages with which a league ends its season. Most leagues have none. */
export const stagesOf = ({ playOffTeams }: Competition): readonly PlayOffStage[] =>
  playOffTeams ? playOffStages.slice(-Math.log2(playOffTeams)) : []

export const playOffRounds = (league: Competition): number => stagesOf(league).length * stageLength

/** The stage and the number of the match in a round of the play-offs. The number is -1 in the round without matches. */
export const playOffRound = (league: Competition, round: number): { stage: PlayOffStage; match: number } => ({
  stage: stagesOf(league)[Math.floor(round / stageLength)]!,
  match: (round % stageLength) - 1,
})

/** For each match of a series, whether the better team plays at home. */
export const isHomeOfBetter = [true, true, false, false, true, false, true]

export const isWon = (wins: Pair): boolean => Math.max(...wins) >= winsNeeded

export const conferenceNames: readonly Names[] = [
  ['东部', '東部', 'East'],
  ['西部', '西部', 'West'],
]

/** The tables of both conferences, or the league's only table. */
export function tablesOf<T extends { readonly teamId: number }>(
  { hasConferences, teamIds }: Competition,
  table: readonly T[],
): (readonly T[])[] {
  const isInFirst = ({ teamId }: T) => placeOf(teamId) < teamIds.length / 2
  return hasConferences ? [table.filter(isInFirst), table.filter((row) => !isInFirst(row))] : [table]
}

/** The teams that reach the play-offs, in the order in which they meet. */
export function seeds(league: Competition, table: readonly { readonly teamId: number }[]): number[] {
  const tables = tablesOf(league, table)
  const places = drawOrder(league.playOffTeams! / tables.length)
  return tables.flatMap((rows) => places.map((place) => rows[place]!.teamId))
}

/**
 * The places of the table in the order in which they meet, such as 0, 7, 3, 4, 1, 6, 2, 5. The first and the second can
 * only meet in the final.
 */
const drawOrder = (length: number): number[] =>
  length === 1 ? [0] : drawOrder(length / 2).flatMap((place) => [place, length - 1 - place])
