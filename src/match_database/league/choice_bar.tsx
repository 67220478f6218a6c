import type { ReactNode } from 'react'
import styles from './choice_bar.module.css'

interface Props {
  start?: ReactNode
  /** Stands in the middle. */
  children?: ReactNode
  end?: ReactNode
}

/**
 * The bar above the rows of a tab, with the choices that decide which rows are shown. It is hidden while there is
 * nothing to choose.
 */
export const ChoiceBar = ({ start, children, end }: Props) => (
  <div className={styles.bar}>
    <div className={styles.part}>{start}</div>
    <div className={styles.part}>{children}</div>
    <div className={styles.part}>{end}</div>
  </div>
)
