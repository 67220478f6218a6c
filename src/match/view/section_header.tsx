import type { ReactNode } from 'react'
import styles from './section_header.module.css'

interface Props {
  /** The title, and anything that stands beside it. */
  children: ReactNode
  /** `band` adds a background and a line below, for a header that stands in a list of rows. */
  look?: 'header' | 'band'
}

/** The title of a section, with a coloured mark before it. */
export function SectionHeader({ children, look = 'header' }: Props) {
  return (
    <div className={styles[look]}>
      <div className={styles.content}>{children}</div>
    </div>
  )
}
