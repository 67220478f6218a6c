import type { ReactNode } from 'react'
import type { SportsType } from '#/core/type/sports_type.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { GuessUserHome } from '#/pages/guess.ts'

interface Props {
  /** Who came without a number has no page. */
  userId: number
  /** Which of his predictions stand first on his page. */
  sportsType?: SportsType
  className?: string
  children: ReactNode
}

/** Leads to the page of a predictor. */
export function PredictorLink({ userId, sportsType, className, children }: Props) {
  const router = useRouter()
  return (
    <button
      type="button"
      className={className}
      disabled={userId <= 0}
      onClick={() => void router.navigate(new GuessUserHome({ userId, defaultSportsType: sportsType }))}
    >
      {children}
    </button>
  )
}
