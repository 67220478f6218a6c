import type { ReactNode } from 'react'
import styles from './team_name.module.css'

/** In a cell of a table; cut off where it is too long. */
export const TeamName = ({ children, color }: { children: string; color?: string }) => (
  <span className={styles.name} style={{ color }}>
    {children}
  </span>
)

/** Over what a section shows of one team. */
export const TeamTitleBar = ({ children }: { children: ReactNode }) => (
  <h3 className={styles.bar}>{children}</h3>
)
