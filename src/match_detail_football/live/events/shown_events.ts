import type {
  MatchEventModel,
  MatchEventType,
} from '#/match_detail_football/live/events/match_event_model.ts'
import { EventFilterType } from '#/match_detail_football/live/events/match_events.ts'

const minor: readonly MatchEventType[] = ['yellowCard', 'change', 'corner']

/** Of 45+2' both numbers. What has no minute stands last. */
function minuteOf({ time }: MatchEventModel): readonly [minute: number, added: number] {
  const [, minute, added] = time.match(/^(\d+)(?:\+(\d+))?/) ?? []
  return [Number(minute ?? Number.MAX_VALUE), Number(added ?? 0)]
}

function byMinute(a: MatchEventModel, b: MatchEventModel): number {
  const [[minuteA, addedA], [minuteB, addedB]] = [minuteOf(a), minuteOf(b)]
  return minuteA - minuteB || addedA - addedB
}

export interface ShownEvents {
  /** The oldest first. */
  readonly events: readonly MatchEventModel[]
  /** The kicks after the match, as they were taken. */
  readonly shootOut: readonly MatchEventModel[]
}

/** What the user wants to see of it. Only without corners alone can he ask for what is important. */
export function shownEvents(
  matchEvents: readonly MatchEventModel[],
  corners: readonly MatchEventModel[],
  filter: EventFilterType,
  isImportant: boolean,
): ShownEvents {
  if (filter === EventFilterType.corner) return { events: corners.toSorted(byMinute), shootOut: [] }
  // In the same minute a corner comes before what it has led to.
  const all = filter === EventFilterType.all ? [...corners, ...matchEvents] : matchEvents
  const wanted = isImportant ? all.filter(({ type }) => !minor.includes(type)) : all
  return {
    events: wanted.filter(({ isPenaltyShootout }) => !isPenaltyShootout).toSorted(byMinute),
    shootOut: wanted.filter(({ isPenaltyShootout }) => isPenaltyShootout),
  }
}
