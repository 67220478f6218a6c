import type {
  MatchEventModel,
  MatchEventType,
} from '#/match_detail_football/live/events/match_event_model.ts'
import { EventFilterType } from '#/match_detail_football/live/events/match_events.ts'

const minor: readonly MatchEventType[] = ['yellowCard', 'change', 'corner']

/** The two numbers of a minute such as 45+2'. An event without a minute comes last. */
function minuteOf({ time }: MatchEventModel): readonly [minute: number, added: number] {
  const [, minute, added] = time.match(/^(\d+)(?:\+(\d+))?/) ?? []
  return [Number(minute ?? Number.MAX_VALUE), Number(added ?? 0)]
}

function byMinute(a: MatchEventModel, b: MatchEventModel): number {
  const [[minuteA, addedA], [minuteB, addedB]] = [minuteOf(a), minuteOf(b)]
  return minuteA - minuteB || addedA - addedB
}

export interface ShownEvents {
  /** The events, the oldest first. */
  readonly events: readonly MatchEventModel[]
  /** The kicks of the shoot-out, in their order. */
  readonly shootOut: readonly MatchEventModel[]
}

/** The events that the user wants to see. `isImportant` has no effect on a list of corners alone. */
export function shownEvents(
  matchEvents: readonly MatchEventModel[],
  corners: readonly MatchEventModel[],
  filter: EventFilterType,
  isImportant: boolean,
): ShownEvents {
  if (filter === EventFilterType.corner) return { events: corners.toSorted(byMinute), shootOut: [] }
  // Corners come first, so that within a minute a corner stands before the goal that it led to.
  const all = filter === EventFilterType.all ? [...corners, ...matchEvents] : matchEvents
  const wanted = isImportant ? all.filter(({ type }) => !minor.includes(type)) : all
  return {
    events: wanted.filter(({ isPenaltyShootout }) => !isPenaltyShootout).toSorted(byMinute),
    shootOut: wanted.filter(({ isPenaltyShootout }) => isPenaltyShootout),
  }
}
