import type { matchTexts } from '#/match/intl/match_texts.ts'

type MatchTexts = (typeof matchTexts)['zh_CN']

const textKeys = [
  'maSunday',
  'maMonday',
  'maTuesday',
  'maWednesday',
  'maThursday',
  'maFriday',
  'maSaturday',
] as const

export const WeekdayHelper = {
  /** The weekday of a date in UTC, as "一" for Monday. A view passes `useTexts(matchTexts)`. */
  getText: (texts: MatchTexts, date: Date): string => texts[textKeys[date.getUTCDay()]!],
}
