import type { ReactNode } from 'react'
import styles from './tab_page.module.css'

interface Props {
  /** The controls that choose what the list shows. */
  bar: ReactNode
  /** The list, which scrolls by itself. */
  children: ReactNode
}

/** A list in a tab of the game. */
export const TabPage = ({ bar, children }: Props) => (
  <div className={styles.page}>
    <div className={styles.bar}>{bar}</div>
    {children}
  </div>
)
