import { useCallback } from 'react'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { BasketballTeamMain } from '#/pages/match_detail_basketball.ts'

/** For the team of a row. The servers give 0 for one that they don't know. */
export function useOpenTeam() {
  const router = useRouter()
  return useCallback(
    ({ teamId }: { readonly teamId: number }) => {
      if (teamId > 0) void router.navigate(new BasketballTeamMain({ teamId }))
    },
    [router],
  )
}
