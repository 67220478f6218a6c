import styles from './red_dot_num_widget.module.css'

/** A number on a red background. Hidden if it is below 1. */
export function RedDotNumWidget({ count = 0 }: { count?: number }) {
  return count > 0 && <span className={styles.pill}>{count}</span>
}
