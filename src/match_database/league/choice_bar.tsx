import type { ReactNode } from 'react'
import styles from './choice_bar.module.css'

interface Props {
  start?: ReactNode
  /** In the middle. */
  children?: ReactNode
  end?: ReactNode
}

/** Above the rows of a tab: what they are chosen by. Gone while there is nothing to choose. */
export const ChoiceBar = ({ start, children, end }: Props) => (
  <div className={styles.bar}>
    <div className={styles.part}>{start}</div>
    <div className={styles.part}>{children}</div>
    <div className={styles.part}>{end}</div>
  </div>
)
