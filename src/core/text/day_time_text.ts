import { format, isThisYear, isToday, isYesterday } from 'date-fns'

interface Wording {
  /** Stand before the time of day. */
  readonly today: string
  readonly yesterday: string
  /** Between year, month and day. */
  readonly separator: string
}

/** When something happened, with no more of the date than it takes. */
export function dayTimeText(time: Date, { today, yesterday, separator }: Wording): string {
  const timeOfDay = format(time, 'HH:mm')
  if (isToday(time)) return today + timeOfDay
  if (isYesterday(time)) return yesterday + timeOfDay
  const parts = isThisYear(time) ? ['MM', 'dd'] : ['yyyy', 'MM', 'dd']
  return `${format(time, parts.join(separator))} ${timeOfDay}`
}
