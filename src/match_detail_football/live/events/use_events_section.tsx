import { useSubject } from '#/framework/vq/use_subject.ts'
import { useHasRows } from '#/match_detail/live/use_has_rows.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { EventsView, ImportantEventsBox } from '#/match_detail_football/live/events/events_view.tsx'
import type { MatchDetailEventBloc } from '#/match_detail_football/live/match_detail_event_bloc.ts'

export function useEventsSection(bloc: MatchDetailEventBloc): MatchSection {
  const { events, airLive } = bloc
  const hasEvents = useHasRows(events.matchEvents)
  const hasCorners = useHasRows(events.corners)
  const hasTextLive = useSubject(events.hasTextLive)
  const { hasData: hasFailed, body: failure } = useLiveSection(airLive, { hasData: false, body: undefined })
  return {
    control: <ImportantEventsBox events={events} />,
    hasData: hasEvents || hasCorners || hasTextLive || hasFailed,
    body: (
      <>
        <EventsView events={events} />
        {hasFailed && failure}
      </>
    ),
  }
}
