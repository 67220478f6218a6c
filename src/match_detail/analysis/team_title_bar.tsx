import type { ReactNode } from 'react'
import styles from './team_title_bar.module.css'

/** The bar above the part of a section that is about one team. */
export const TeamTitleBar = ({ children }: { children: ReactNode }) => (
  <h3 className={styles.bar}>{children}</h3>
)
