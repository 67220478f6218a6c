import type { ComponentProps } from 'react'
import { PersonalHomePage } from '#/pages/forum.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'

interface Props extends Omit<ComponentProps<typeof PageLink>, 'page'> {
  userId: number
}

/** Around the picture or the name of a user: opens their page, with all that they have posted. */
export const PersonalHomeLink = ({ userId, ...link }: Props) => (
  <PageLink page={new PersonalHomePage({ userId })} {...link} />
)
