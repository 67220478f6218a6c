import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { PlayerScheduleSchema } from '#/match_database_football/protos/player_schedule_pb.ts'
import { teamName } from '../football/analysed_football.ts'
import { homeCompetitionIdOf } from '../season/competition.ts'
import type { Football } from '../season/football.ts'
import { footballFigures } from '../season/football_figures.ts'
import { inLanguage } from '../season/names.ts'
import { player } from '../season/players.ts'
import { type Season, seasonsOf } from '../season/season_sums.ts'

/**
 * The matches of a season that a player took part in, the newest first, and how many of their team's they missed. All
 * competitions count.
 */
export function appearancesOf(football: Football, playerId: number, { season }: Season, now: number) {
  const { calendar } = football
  const { teamId } = player(playerId)
  const home = calendar.competitions[homeCompetitionIdOf(teamId) - 1]!
  const [start, end] = [season, season + 1].map((it) => calendar.seasonStart(home, it))
  const ended = calendar
    .between(
      start!,
      end!,
      calendar.competitions.filter(({ teamIds }) => teamIds.includes(teamId)),
    )
    .filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId)
    .filter((fixture) => football.hadEnded(fixture, now))
  const played = ended
    .map((fixture) => ({ fixture, figures: footballFigures(football, [fixture]).get(playerId) }))
    .flatMap(({ fixture, figures }) =>
      figures && figures.started + figures.cameOn > 0 ? { fixture, figures } : [],
    )
  return { played: played.reverse(), missed: ended.length - played.length }
}

export type Played = ReturnType<typeof appearancesOf>['played'][number]

export const seasonsOfPlayer = ({ calendar }: Football, playerId: number, now: number) =>
  seasonsOf(calendar, calendar.competitions[homeCompetitionIdOf(player(playerId).teamId) - 1]!, now)

const matchesShown = 60

/** A player's matches in the last two seasons. */
export function playerMatches(
  football: Football,
  playerId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof PlayerScheduleSchema> {
  const played = seasonsOfPlayer(football, playerId, now)
    .slice(0, 2)
    .flatMap((season) => appearancesOf(football, playerId, season, now).played)
    .slice(0, matchesShown)
  const leagues = new Set(played.map(({ fixture }) => fixture.competition))
  return {
    leagues: [...leagues].map(({ id, shortName, fullName }) => ({
      leagueId: id,
      leagueName: inLanguage(fullName, lang),
      leagueNameShort: inLanguage(shortName, lang),
    })),
    matchList: played.map(({ fixture, figures }) => {
      const [homeScore, guestScore] = football.resultOf(fixture)!.score
      return {
        scheduleId: fixture.id,
        leagueId: fixture.competition.id,
        matchTime: timestampFromMs(fixture.startsAt),
        homeTeamId: fixture.homeId,
        guestTeamId: fixture.awayId,
        homeTeamName: teamName(fixture.homeId, lang),
        guestTeamName: teamName(fixture.awayId, lang),
        homeScore,
        guestScore,
        goals: figures.goals,
        penalty: figures.penalties,
      }
    }),
  }
}
