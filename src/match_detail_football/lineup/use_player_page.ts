import { usePageExists } from '#/framework/vq_router2/use_router.ts'
import type { LineupPlayerDetailsModel } from '#/match_detail_football/lineup/lineup_details_model.ts'
import { MatchDatabaseFootballPlayerInfo } from '#/pages/match_database_football.ts'

/** Nothing for a player whom the servers don't know. */
export function usePlayerPage({ playerId }: LineupPlayerDetailsModel) {
  const hasPages = usePageExists(MatchDatabaseFootballPlayerInfo)
  return hasPages && playerId > 0 ? new MatchDatabaseFootballPlayerInfo({ playerId }) : undefined
}
