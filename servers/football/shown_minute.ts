import {
  FootballStatus,
  type FootballTimeline,
  footballStateAt,
  kickOffOf,
  minuteOf,
  minuteText,
} from '../season/football_match.ts'

/** The minute of a running match, for a feed that knows no languages. It is empty before the match. */
export function shownMinute(timeline: FootballTimeline, at: number): string {
  const kickOff = kickOffOf(timeline)
  if (kickOff === undefined || at < kickOff) return ''
  const { status } = footballStateAt(timeline, at)
  if (status === FootballStatus.half) return '中场'
  const period = status === FootballStatus.firstHalf ? 1 : status === FootballStatus.overtime ? 3 : 2
  return `${minuteText(minuteOf(timeline, { at, period }))}'`
}
