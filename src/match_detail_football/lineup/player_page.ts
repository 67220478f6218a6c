import type { LineupPlayerDetailsModel } from '#/match_detail_football/lineup/lineup_details_model.ts'
import { MatchDatabaseFootballPlayerInfo } from '#/pages/match_database_football.ts'

/** The page of a player. Players whom the servers don't know have none. */
export const playerPage = ({ playerId }: LineupPlayerDetailsModel) =>
  playerId > 0 ? new MatchDatabaseFootballPlayerInfo({ playerId }) : undefined
