import type { MessageInitShape } from '@bufbuild/protobuf'
import type { LetgoalSchema, OverUnderSchema } from '#/match_database_football/protos/line_records_pb.ts'
import { share } from '../analysis/analysed_sport.ts'
import { teamName } from '../football/analysed_football.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballLines } from '../season/odds.ts'
import type { LeagueQuestion } from './football_question.ts'

export interface LineRecord {
  readonly teamId: number
  readonly count: number
  /** Matches in which the team beat the handicap; `even` and `lost` count the others. */
  readonly won: number
  readonly even: number
  readonly lost: number
  /** Matches with more goals than the line; `exact` and `under` count the others. */
  readonly over: number
  readonly exact: number
  readonly under: number
  /** Matches in which the team gave a handicap; `level` counts those without one, `got` those in which it got one. */
  readonly gave: number
  readonly level: number
  readonly got: number
}

/** How a team's matches ended against the lines that stood beside them in the match lists. */
export function lineRecord(football: Football, teamId: number, matches: readonly Fixture[]): LineRecord {
  const results = matches.map((fixture) => {
    const [home, away] = football.resultOf(fixture)!.settled
    const { handicap, total } = footballLines(fixture)
    const side = fixture.homeId === teamId ? 1 : -1
    return {
      handicap: Math.sign(side * (home - away - handicap)),
      total: Math.sign(home + away - total),
      given: Math.sign(side * handicap),
    }
  })
  const count = (name: keyof (typeof results)[number], sign: number) =>
    results.filter((result) => result[name] === sign).length
  return {
    teamId,
    count: results.length,
    won: count('handicap', 1),
    even: count('handicap', 0),
    lost: count('handicap', -1),
    over: count('total', 1),
    exact: count('total', 0),
    under: count('total', -1),
    gave: count('given', 1),
    level: count('given', 0),
    got: count('given', -1),
  }
}

/** The records of all teams, the best first. They count all matches, or only those at home or away. */
function recordsOf(
  { football, competition, season, now, query: { ifHome } }: LeagueQuestion,
  shareOf: (record: LineRecord) => number,
): LineRecord[] {
  const ended = football.ended.of(competition, season, now)
  return competition.teamIds
    .map((teamId) => {
      const matches = ended.filter(
        ({ homeId, awayId }) =>
          (homeId === teamId && ifHome !== 'false') || (awayId === teamId && ifHome !== 'true'),
      )
      return lineRecord(football, teamId, matches)
    })
    .filter(({ count }) => count > 0)
    .sort((a, b) => shareOf(b) - shareOf(a))
}

export const handicapTable = (question: LeagueQuestion): MessageInitShape<typeof LetgoalSchema> => ({
  details: recordsOf(question, ({ won, count }) => won / count).map(
    ({ teamId, count, won, even, lost, gave, level, got }) => ({
      teamId,
      name: teamName(teamId, question.lang),
      total: count,
      win: won,
      zou: even,
      loss: lost,
      net: won - lost,
      winScale: share(won, count),
      zouScale: share(even, count),
      lossScale: share(lost, count),
      shanPan: gave,
      pinPan: level,
      xiaPan: got,
    }),
  ),
})

export const totalTable = (question: LeagueQuestion): MessageInitShape<typeof OverUnderSchema> => ({
  details: recordsOf(question, ({ over, count }) => over / count).map(
    ({ teamId, count, over, exact, under }) => ({
      teamId,
      name: teamName(teamId, question.lang),
      total: count,
      over,
      zou: exact,
      under,
      overScale: share(over, count),
      zouScale: share(exact, count),
      underScale: share(under, count),
    }),
  ),
})
