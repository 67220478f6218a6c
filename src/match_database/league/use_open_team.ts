import { useCallback } from 'react'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'

/** For the team of a row. The servers give 0 for one that they don't know. */
export function useOpenTeam(database: SportDatabase) {
  const router = useRouter()
  return useCallback(
    ({ teamId }: { readonly teamId: number }) => {
      if (teamId > 0) void router.navigate(database.teamRoute(teamId))
    },
    [router, database],
  )
}
