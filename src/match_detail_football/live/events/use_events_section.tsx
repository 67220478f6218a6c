import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import type { LivePhase } from '#/match_detail/live/live_request.ts'
import { useHasRows } from '#/match_detail/live/use_has_rows.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { EventsView, ImportantEventsBox } from '#/match_detail_football/live/events/events_view.tsx'
import type { MatchDetailEventBloc } from '#/match_detail_football/live/match_detail_event_bloc.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'

/** The section with the goals. It is there from the kick-off on, so that the first goal moves nothing. */
export function useEventsSection(bloc: MatchDetailEventBloc, phase: LivePhase): MatchSection {
  const { events, airLive } = bloc
  const hasReply = useSubject(airLive.state) instanceof HasContent
  const hasCornersReply = useSubject(bloc.corners.state) instanceof HasContent
  const advert = useSelected(useService(IAppConfigService).advertList, (it) => it?.analysisSoccerEvent)
  const hasEvents = useHasRows(events.matchEvents)
  const hasCorners = useHasRows(events.corners)
  const hasTextLive = useSubject(events.hasTextLive)
  const { hasData: hasFailed, body: failure } = useLiveSection(airLive, { hasData: false, body: undefined })
  return {
    control: <ImportantEventsBox events={events} />,
    hasData: hasFailed || (hasReply && (phase === 'running' || hasEvents || hasCorners || hasTextLive)),
    body: (
      <>
        <EventsView events={events} hasCorners={hasCornersReply} />
        {hasFailed && failure}
        {advert && <ImageAd advert={advert} />}
      </>
    ),
  }
}
