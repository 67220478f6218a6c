import type { MatchEvents } from '#/match_detail_football/live/events/match_events.ts'

interface Props {
  events: MatchEvents
}

export const EventsControl = (_: Props) => null

export const EventsView = (_: Props & { matchId: number }) => null
