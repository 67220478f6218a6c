import { type Fixture, hasTeams } from './calendar.ts'
import type { Football } from './football.ts'
import { FootballStatus, type FootballTimeline, isGoal, kickOffOf } from './football_match.ts'
import { cornerOdds, footballOdds, type Odds, opensBefore, reopenedAfter } from './odds.ts'

type Lines = Pick<Odds, 'handicap' | 'total' | 'isClosed'>

/** The odds between two events of a match, such as goals. In between, the prices may move. */
export interface OddsRecord {
  /** Unique among the records of a market. It never changes. */
  readonly id: number
  readonly since: number
  readonly opening: Lines
  readonly latest: Lines
}

function recordsOf(
  fixture: Fixture,
  timeline: FootballTimeline,
  now: number,
  news: readonly number[],
  closesWith: readonly number[],
  oddsAt: (at: number) => Lines,
): OddsRecord[] {
  if (!hasTeams(fixture)) return []
  const { startsAt } = fixture
  const kickOff = kickOffOf(timeline) ?? startsAt
  const closed =
    timeline.phases.find(({ status }) => closesWith.includes(status))?.at ?? Number.POSITIVE_INFINITY
  // The last odds are those just before the market closes.
  const until = Math.min(now, closed - 1)
  const opened = startsAt - opensBefore
  const times = [...new Set([opened, kickOff, ...news])].filter((at) => at <= until).sort((a, b) => a - b)
  return times
    .map((since, index) => ({
      id: Math.floor((since - opened) / 10),
      since,
      opening: oddsAt(since),
      latest: oddsAt(Math.min((times[index + 1] ?? Number.POSITIVE_INFINITY) - 1, until)),
    }))
    .reverse()
}

const over = [FootballStatus.ended, FootballStatus.interrupted, FootballStatus.cut]

/**
 * The odds on a match between its goals, the newest first. A goal adds a closed record, and then one with new lines.
 */
export function goalOddsRecords(
  football: Football,
  fixture: Fixture,
  bookmakerId: number,
  part: 'full' | 'half',
  now: number,
): OddsRecord[] {
  const timeline = football.timeline(fixture)
  const goals = timeline.events.filter((event) => isGoal(event) && event.period !== 4).map(({ at }) => at)
  const news = goals.flatMap((at, index) =>
    (goals[index + 1] ?? Number.POSITIVE_INFINITY) <= at + reopenedAfter ? at : [at, at + reopenedAfter],
  )
  const closesWith = part === 'half' ? [FootballStatus.half, ...over] : over
  return recordsOf(fixture, timeline, now, news, closesWith, (at) =>
    footballOdds(football, fixture, bookmakerId, at, part),
  )
}

export function cornerOddsRecords(
  football: Football,
  fixture: Fixture,
  bookmakerId: number,
  now: number,
): OddsRecord[] {
  const timeline = football.timeline(fixture)
  const news = timeline.events.filter(({ kind }) => kind === 'corner').map(({ at }) => at)
  return recordsOf(fixture, timeline, now, news, over, (at) => cornerOdds(football, fixture, bookmakerId, at))
}
