import type { ComponentProps } from 'react'
import type { SportsType } from '#/core/type/sports_type.ts'
import { GuessUserHome } from '#/pages/guess.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'

interface Props extends Omit<ComponentProps<typeof PageLink>, 'page'> {
  /** A predictor without an id has no page. */
  userId: number
  /** The sport whose predictions stand first on the page. */
  sportsType?: SportsType
}

/** Opens the page of a predictor. */
export const PredictorLink = ({ userId, sportsType, ...link }: Props) => (
  <PageLink
    page={new GuessUserHome({ userId, defaultSportsType: sportsType })}
    disabled={userId <= 0}
    {...link}
  />
)
