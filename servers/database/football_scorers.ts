import type { MessageInitShape } from '@bufbuild/protobuf'
import type { ShooterListSchema } from '#/match_database_football/protos/scorers_pb.ts'
import { teamName } from '../football/analysed_football.ts'
import { namesByLanguage } from '../season/names.ts'
import { player } from '../season/players.ts'
import type { LeagueQuestion } from './football_question.ts'

const shownAtMost = 50

/** The league's scorers. Players with the same number of goals share a rank. */
export function scorers({
  football,
  competition,
  season,
  now,
  lang,
}: LeagueQuestion): MessageInitShape<typeof ShooterListSchema> {
  const list = [...football.figures.of(competition, season, now).values()]
    .filter(({ goals }) => goals > 0)
    .sort(
      (a, b) => b.goals - a.goals || a.started + a.cameOn - b.started - b.cameOn || a.playerId - b.playerId,
    )
    .slice(0, shownAtMost)
  return {
    details: list.map(({ playerId, teamId, goals, homeGoals, penalties, started, cameOn }) => ({
      rank: list.findIndex((other) => other.goals === goals) + 1,
      playerId,
      playerName: namesByLanguage(player(playerId).names),
      teamId,
      teamName: teamName(teamId, lang),
      total: goals,
      home: homeGoals,
      away: goals - homeGoals,
      penalty: penalties,
      appearTimes: started,
      backupTimes: cameOn,
    })),
  }
}
