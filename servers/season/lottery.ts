import { type Calendar, day, type Fixture, hasTeams } from './calendar.ts'
import type { Names } from './names.ts'

/** The three games of the lottery, by their numbers in the live lists. */
export const LotteryGame = {
  /** Fourteen matches of a day. */
  pool: 2,
  /** Every second popular match. */
  sports: 3,
  /** Every popular match. */
  single: 4,
} as const

const weekdays = ['日', '一', '二', '三', '四', '五', '六']
const englishWeekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat']

/** The numbers of the matches that take part in the lottery. */
export class Lottery {
  private readonly days = new Map<number, readonly Fixture[]>()
  private readonly calendar: Calendar
  private readonly firstNumber: number

  constructor(calendar: Calendar, firstNumber: number) {
    this.calendar = calendar
    this.firstNumber = firstNumber
  }

  numberOf(fixture: Fixture, game: number): Names | undefined {
    const { calendar } = this
    if (!hasTeams(fixture)) return undefined
    const date = calendar.dayOf(fixture.startsAt)
    let matches = this.days.get(date)
    if (!matches) {
      const start = calendar.startOf(date)
      // Matches that a series may not need have no number. Otherwise the other numbers would depend on how the series
      // goes.
      matches = calendar
        .between(start, start + day)
        .filter(({ competition, isIfNeeded }) => competition.isHot && !isIfNeeded)
      this.days.set(date, matches)
    }
    const place = matches.findIndex(({ id }) => id === fixture.id)
    if (place < 0) return undefined
    if (game === LotteryGame.single) return plain(place + 1)
    if (game === LotteryGame.pool) return place % 8 === 0 && place < 14 * 8 ? plain(place / 8 + 1) : undefined
    if (place % 2 !== 0) return undefined
    const number = String(this.firstNumber + place / 2).padStart(3, '0')
    const weekday = new Date(date * day).getUTCDay()
    return [
      `周${weekdays[weekday]}${number}`,
      `週${weekdays[weekday]}${number}`,
      `${englishWeekdays[weekday]}${number}`,
    ]
  }
}

const plain = (number: number): Names => [String(number), String(number), String(number)]
