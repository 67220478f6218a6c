import { format, isThisYear, isToday, isYesterday } from 'date-fns'

interface Wording {
  /** The words that stand before the time. */
  readonly today: string
  readonly yesterday: string
  /** Stands between year, month and day. */
  readonly separator: string
}

/** The time of an event, with as short a date as possible. */
export function dayTimeText(time: Date, { today, yesterday, separator }: Wording): string {
  const timeOfDay = format(time, 'HH:mm')
  if (isToday(time)) return today + timeOfDay
  if (isYesterday(time)) return yesterday + timeOfDay
  const parts = isThisYear(time) ? ['MM', 'dd'] : ['yyyy', 'MM', 'dd']
  return `${format(time, parts.join(separator))} ${timeOfDay}`
}
