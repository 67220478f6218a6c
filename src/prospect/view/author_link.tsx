import type { ReactNode } from 'react'
import { openAuthor } from '#/prospect/view/open_article.ts'

interface Props {
  authorId: number
  className?: string
  isFromChatRoom?: boolean
  children: ReactNode
}

/** The picture or the name of an author. Opens his page. */
export const AuthorLink = ({ authorId, className, isFromChatRoom, children }: Props) => (
  <button type="button" className={className} onClick={() => openAuthor(authorId, { isFromChatRoom })}>
    {children}
  </button>
)
