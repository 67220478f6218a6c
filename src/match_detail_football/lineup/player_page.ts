import type { LineupPlayerDetailsModel } from '#/match_detail_football/lineup/lineup_details_model.ts'
import { MatchDatabaseFootballPlayerInfo } from '#/pages/match_database_football.ts'

/** Nothing for a player whom the servers don't know. */
export const playerPage = ({ playerId }: LineupPlayerDetailsModel) =>
  playerId > 0 ? new MatchDatabaseFootballPlayerInfo({ playerId }) : undefined
