/*
 * Works out the grid of a month from today alone and marks the days found in dates. The weekday of
 * the first gives the number of leading days from the month before, and together with the month's
 * length the number of weeks. One flat list of dates then feeds both the row of weekday names and
 * the day cells.
 */
import { Check } from 'lucide-react'
import { messageLocale } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import styles from './check_in_calendar_widget.module.css'

interface Props {
  /**
   * Must be midnight in local time: the cell for today is found by comparing this time with cells
   * that are built at midnight.
   */
  today: Date
  /** The days of the month on which the user has checked in. */
  dates: readonly number[]
}

/** This month as a calendar, in whole weeks that begin on Sunday. */
export function CheckInCalendarWidget({ today, dates }: Props) {
  // toLocaleDateString throws a RangeError for a language tag with an underscore.
  const language = useSubject(messageLocale).replace('_', '-')
  const [year, month] = [today.getFullYear(), today.getMonth()]
  const before = new Date(year, month, 1).getDay()
  // Day 0 of the next month is the last day of this one. A month of 31 days that begins on a
  // Friday has 5 days before it, and 36 / 7 is rounded up to 6 weeks.
  const weeks = Math.ceil((before + new Date(year, month + 1, 0).getDate()) / 7)
  // Date carries days outside the month over. With 5 days before the first, index 0 asks for day
  // -4, which is the 26th if the month before has 30 days, and index 5 is the first.
  const days = Array.from({ length: weeks * 7 }, (_, index) => new Date(year, month, index + 1 - before))
  return (
    <section className={styles.calendar}>
      <h2>{today.toLocaleDateString(language, { month: 'long' })}</h2>
      <ol className={styles.days}>
        {days.slice(0, 7).map((day) => (
          <li key={`weekday ${day.getDay()}`} className={styles.weekday}>
            {day.toLocaleDateString(language, { weekday: 'narrow' })}
          </li>
        ))}
        {days.map((day) => {
          const isInMonth = day.getMonth() === month
          // dates holds bare day numbers. Without isInMonth a check-in on the 30th would also mark
          // a 30th that belongs to the month before.
          const isChecked = isInMonth && dates.includes(day.getDate())
          return (
            <li
              key={day.getTime()}
              className={styles.day}
              data-outside={!isInMonth || undefined}
              data-checked={isChecked || undefined}
              aria-current={day.getTime() === today.getTime() ? 'date' : undefined}
            >
              {day.getDate()}
              {isChecked && <Check size={10} strokeWidth={4} />}
            </li>
          )
        })}
      </ol>
    </section>
  )
}
