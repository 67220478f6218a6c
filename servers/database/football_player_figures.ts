import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  PlayerInfo_TechStatisticsSchema,
  PlayerTecStatsSchema,
} from '#/match_database_football/protos/player_tec_stats_pb.ts'
import { performances } from '../football/lineups.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { starters } from '../season/football_course.ts'
import type { FootballFigures } from '../season/football_figures.ts'
import { type FootballStatistics, footballStatistics } from '../season/football_statistics.ts'
import { type Player, player } from '../season/players.ts'
import { appearancesOf, type Played, seasonsOfPlayer } from './football_player_matches.ts'

/** How well a player did in a match, the same as on the match's page. */
function ratingIn(football: Football, { id, teamId }: Player, fixture: Fixture) {
  const done = [fixture.homeId, fixture.awayId].flatMap((side) =>
    performances(football, fixture, side, Number.POSITIVE_INFINITY),
  )
  const rating = done.find(({ member }) => member.id === id && member.teamId === teamId)?.rating ?? 0
  return { rating, isBest: done.every((other) => other.rating <= rating) }
}

type Rated = Played & ReturnType<typeof ratingIn>

/**
 * Figures that no event of the match tells, such as passes. The player gets an eleventh of what the match's page counts
 * for the team.
 */
function shareOf(football: Football, { teamId }: Player, played: readonly Played[]) {
  const statistics = played.map(({ fixture }) => {
    const side = fixture.homeId === teamId ? 0 : 1
    const all = footballStatistics(fixture, football.pastTimeline(fixture), Number.POSITIVE_INFINITY)
    return (name: keyof FootballStatistics) => all[name][side]! / starters
  })
  return (name: keyof FootballStatistics) => Math.round(statistics.reduce((sum, of) => sum + of(name), 0))
}

function seasonFigures(
  football: Football,
  member: Player,
  { played, missed }: { readonly played: readonly Rated[]; readonly missed: number },
  isDetailed = true,
): MessageInitShape<typeof PlayerInfo_TechStatisticsSchema> {
  const sum = (name: Exclude<keyof FootballFigures, 'playerId' | 'teamId'>) =>
    played.reduce((total, { figures }) => total + figures[name], 0)
  const part = shareOf(football, member, played)
  const [passes, goals] = [part('passes'), sum('goals')]
  const rating = played.reduce((total, it) => total + it.rating, 0) / played.length
  return {
    count: played.length,
    startingCount: sum('started'),
    benchCount: sum('cameOn'),
    goal: goals,
    assist: sum('assists'),
    yellowCards: sum('yellows'),
    redCards: sum('reds'),
    goalFisrt: sum('goalsAsStarter'),
    goalBackup: goals - sum('goalsAsStarter'),
    goalPenalty: sum('penalties'),
    offside: part('offsides'),
    enter: played.length,
    miss: missed,
    bestPlayer: played.filter(({ isBest }) => isBest).length,
    points: Math.round(rating * 100) / 100,
    attack: isDetailed
      ? {
          shoot: goals + part('shots'),
          onTarget: goals + part('onTarget'),
          pass: passes,
          passWon: Math.round(passes * 0.8),
          assist: sum('assists'),
          keyPass: sum('assists') + part('dangerousAttacks'),
          wasFouled: part('freeKicks'),
        }
      : undefined,
    defend: isDetailed ? { fouled: part('fouls'), shotsBlocked: part('blocked') } : undefined,
  }
}

/** Only this many seasons have detailed figures: nobody counted them earlier. */
const detailedSeasons = 3

/** A player's figures for all seasons together, then for each season that they played in. */
export function playerFigures(
  football: Football,
  playerId: number,
  now: number,
): MessageInitShape<typeof PlayerTecStatsSchema> {
  const member = player(playerId)
  const seasons = seasonsOfPlayer(football, playerId, now)
    .map((season) => {
      const { played, missed } = appearancesOf(football, playerId, season, now)
      const rated = played.map((it): Rated => ({ ...it, ...ratingIn(football, member, it.fixture) }))
      return { name: season.name, played: rated, missed }
    })
    .filter(({ played }) => played.length > 0)
  if (seasons.length === 0) return {}
  const all = {
    played: seasons.flatMap(({ played }) => played),
    missed: seasons.reduce((sum, { missed }) => sum + missed, 0),
  }
  return {
    statsList: [
      { year: '0', stats: seasonFigures(football, member, all) },
      ...seasons.map((season, ago) => ({
        year: season.name,
        stats: seasonFigures(football, member, season, ago < detailedSeasons),
      })),
    ],
  }
}
