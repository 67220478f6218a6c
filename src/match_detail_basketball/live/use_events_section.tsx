/*
 * Builds the section with the events of a match. The hook subscribes just to whether events exist,
 * and the body subscribes to the events themselves, so a new event needn't render the whole tab
 * again.
 */
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import type { BasketballMatchDetailMatchNowBloc } from '#/match_detail_basketball/live/basketball_match_detail_match_now_bloc.ts'
import { BasketballMatchEventWidget } from '#/match_detail_basketball/live/basketball_match_event_widget.tsx'

export const useEventsSection = (bloc: BasketballMatchDetailMatchNowBloc): MatchSection =>
  useLiveSection(bloc.details, {
    hasData: useSelected(bloc.events, (events) => events !== undefined),
    body: <Events bloc={bloc} />,
  })

function Events({ bloc }: { bloc: BasketballMatchDetailMatchNowBloc }) {
  const events = useSubject(bloc.events)
  // Renders nothing while the events are undefined, which is also when the section reports no
  // data.
  return events && <BasketballMatchEventWidget match={events} matchId={bloc.matchId} />
}
