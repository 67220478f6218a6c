import { useCallback } from 'react'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'

/**
 * Returns a function that opens the team of a row. It does nothing for the id 0, which the servers send for an unknown
 * team.
 */
export function useOpenTeam(database: SportDatabase) {
  const router = useRouter()
  return useCallback(
    ({ teamId }: { readonly teamId: number }) => {
      if (teamId > 0) void router.navigate(database.teamRoute(teamId))
    },
    [router, database],
  )
}
