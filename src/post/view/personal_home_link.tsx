import type { ComponentProps } from 'react'
import { PersonalHomePage } from '#/pages/forum.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'

interface Props extends Omit<ComponentProps<typeof PageLink>, 'page'> {
  userId: number
}

/** A link around a user's picture or name. It opens the page with everything that the user has posted. */
export const PersonalHomeLink = ({ userId, ...link }: Props) => (
  <PageLink page={new PersonalHomePage({ userId })} {...link} />
)
