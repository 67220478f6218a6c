import type { ComponentProps } from 'react'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'

interface Props extends Omit<ComponentProps<typeof PageLink>, 'page'> {
  authorId: number
  isFromChatRoom?: boolean
}

/** A link around the picture or the name of an expert who writes articles. It opens the expert's page. */
export const ExpertLink = ({ authorId: authorTagId, isFromChatRoom = false, ...link }: Props) => (
  <PageLink page={new ProspectAuthorHome({ authorTagId, isFromChatRoom })} {...link} />
)
