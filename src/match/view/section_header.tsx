import type { ReactNode } from 'react'
import styles from './section_header.module.css'

interface Props {
  /** The title, alone or with what stands beside it. */
  children: ReactNode
  /** On a team's page the header is a band over its section. */
  look?: 'header' | 'band'
}

/** What a section is called, after a red mark. */
export function SectionHeader({ children, look = 'header' }: Props) {
  return (
    <div className={styles[look]}>
      <div className={styles.content}>{children}</div>
    </div>
  )
}
