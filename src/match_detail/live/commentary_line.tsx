import { memo, type ReactNode } from 'react'
import styles from './commentary_line.module.css'

interface Props {
  /** Whom it is about. */
  color?: string
  /** When it was, and what the score was then. Memoized like the rest: give a text where one does. */
  heading?: ReactNode
  children: string
}

/** One line of a commentary. Lines out of sight cost nothing, so a list may hold a whole match of them. */
export const CommentaryLine = memo(function CommentaryLine({ color, heading, children }: Props) {
  return (
    <article className={styles.line} style={{ '--dot': color }}>
      {heading && <header className={styles.heading}>{heading}</header>}
      <p className={styles.text}>{children}</p>
    </article>
  )
})
