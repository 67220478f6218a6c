import styles from './red_dot_num_widget.module.css'

/** A number in a red pill; nothing below 1. */
export function RedDotNumWidget({ count = 0 }: { count?: number }) {
  return count > 0 && <span className={styles.pill}>{count}</span>
}
