import { memo, type ReactNode } from 'react'
import styles from './commentary_line.module.css'

interface Props {
  /** The colour of the team that the line is about. */
  color?: string
  /**
   * When it happened, and the score at that time. Pass a text where possible: the line is memoized, and a new element
   * would draw it again.
   */
  heading?: ReactNode
  children: string
}

/** One line of a commentary. The browser skips lines that aren't visible, so a list can hold those of a whole match. */
export const CommentaryLine = memo(function CommentaryLine({ color, heading, children }: Props) {
  return (
    <article className={styles.line} style={{ '--dot': color }}>
      {heading && <header className={styles.heading}>{heading}</header>}
      <p className={styles.text}>{children}</p>
    </article>
  )
})
