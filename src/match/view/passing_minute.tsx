import { useClock } from '#/ui/view_kit/text/use_clock.ts'
import styles from './passing_minute.module.css'

/** The minute of a running match, with a tick that blinks every second. */
export function PassingMinute({ read }: { read: (now: Date) => string }) {
  return (
    <span className={styles.minute}>
      {useClock(read)}
      <span className={styles.tick}>'</span>
    </span>
  )
}
