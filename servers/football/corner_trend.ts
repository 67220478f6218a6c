/*
 * Compares the corners in a team's recent matches with the line offered before each of them. For
 * every match, cornerTrend reads the final corner count, looks up the odds from just before the
 * match, and turns the difference into a letter. The same path serves the handicap and the total,
 * chosen by name.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqTeamCornerSchema } from '#/match_detail_football/protos/corner_odds_pb.ts'
import { otherId, seconds } from '../analysis/analysed_sport.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { playedMatches } from '../season/history.ts'
import { inLanguage } from '../season/names.ts'
import { cornerOdds } from '../season/odds.ts'

const matchesEach = 10

/** A team's last matches, and how they ended against the line on corners at their kick-off. */
export function cornerTrend(
  football: Football,
  fixture: Fixture,
  teamId: number,
  name: 'handicap' | 'total',
  now: number,
  lang: string,
): MessageInitShape<typeof VqTeamCornerSchema> {
  const matches = playedMatches(football, [teamId], football.eveOf(fixture, now), matchesEach)
  return {
    teamId,
    name: inLanguage(footballTeamName(teamId), lang),
    dataList: matches.map((match) => {
      // Asking for the state at an infinite time gives the final count.
      const [home, away] = football.state(match, Number.POSITIVE_INFINITY).corners
      const eve = football.eveOf(match, now) - 1
      const line = cornerOdds(football, match, otherId, eve)[name].line!
      const side = match.homeId === teamId ? 1 : -1
      // The handicap line is seen from the home side, so side flips the sign for an away team.
      // With corners 6-3 and a line of 2.5, the home team is at 0.5 and the away team at -0.5.
      const ahead = name === 'total' ? home + away - line : side * (home - away - line)
      // The sign -1, 0 or 1 becomes the index 0, 1 or 2. So 0.5 gives "w" or "o", and an exact hit
      // gives "d".
      const letter = (name === 'total' ? 'udo' : 'ldw')[Math.sign(ahead) + 1]!
      const team = (id: number, score: number) => ({
        id,
        name: inLanguage(footballTeamName(id), lang),
        score,
      })
      return {
        scheduleId: match.id,
        matchTime: seconds(match.startsAt),
        league: { id: match.competition.id, name: inLanguage(match.competition.shortName, lang) },
        homeTeam: team(match.homeId, home),
        awayTeam: team(match.awayId, away),
        panKou: String(line),
        // Small and capital letters mean the same. Older matches have capitals, and the app must read both.
        result: match.id % 2 === 0 ? letter : letter.toUpperCase(),
      }
    }),
  }
}
