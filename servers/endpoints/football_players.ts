/*
 * Answers the requests for a football player's details, matches and figures, each as a bare
 * protobuf message in the language asked for where names matter. The details come straight from
 * the player's page. The other two replies use that page only to find out whether the player
 * exists, and build their own message afterwards.
 */
import { PlayerInfo2Schema } from '#/match_database_football/protos/player_info_pb.ts'
import { PlayerScheduleSchema } from '#/match_database_football/protos/player_schedule_pb.ts'
import { PlayerTecStatsSchema } from '#/match_database_football/protos/player_tec_stats_pb.ts'
import { playerPage } from '../database/football_player.ts'
import { playerFigures } from '../database/football_player_figures.ts'
import { playerMatches } from '../database/football_player_matches.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { bytes, notFound, type Reply, written } from '../http/reply.ts'

/** A football player's page. */
export default endpoints(({ football, clock }) => {
  // The page is built with an empty language and thrown away, since only its presence counts. The
  // answer comes as a function so that nothing is computed for an unknown player.
  const known = (playerId: number, answer: () => Uint8Array): Reply =>
    playerPage(football, playerId, clock.now, '') ? bytes(answer()) : notFound()
  return [
    get('pcf', '/bfmatch/api/info/fb/player', ({ query: { playerId, lang = '' } }) => {
      // Here the page is itself the answer, so it is built once, in the language of the request.
      const page = playerPage(football, Number(playerId), clock.now, lang)
      return page ? bytes(written(PlayerInfo2Schema, page)) : notFound()
    }),
    get('pcf', '/bfmatch/api/info/fb/playerSchedule', ({ query: { playerId, lang = '' } }) =>
      known(Number(playerId), () =>
        written(PlayerScheduleSchema, playerMatches(football, Number(playerId), clock.now, lang)),
      ),
    ),
    get('pcf', '/bfmatch/api/info/fb/playerTechStats', ({ query: { playerId } }) =>
      known(Number(playerId), () =>
        written(PlayerTecStatsSchema, playerFigures(football, Number(playerId), clock.now)),
      ),
    ),
  ]
})
