import type { ReactNode } from 'react'
import styles from './team_name.module.css'

interface Props {
  children: string
  color?: string
  /** In a row that has room for three lines. */
  isTall?: boolean
}

/** In a cell of a table; cut off where it is too long. */
export const TeamName = ({ children, color, isTall }: Props) => (
  <span className={styles.name} style={{ color }} data-tall={isTall}>
    {children}
  </span>
)

/** Over what a section shows of one team. */
export const TeamTitleBar = ({ children }: { children: ReactNode }) => (
  <h3 className={styles.bar}>{children}</h3>
)
