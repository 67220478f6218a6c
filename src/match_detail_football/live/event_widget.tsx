import { HttpService } from '#/core/http/http_service.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { livePhase } from '#/match_detail/live/live_request.ts'
import { LiveTab } from '#/match_detail/live/live_tab.tsx'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { type MatchSection, MatchSections } from '#/match_detail/sections/match_sections.tsx'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { useEventsSection } from '#/match_detail_football/live/events/use_events_section.tsx'
import { MatchDetailEventBloc } from '#/match_detail_football/live/match_detail_event_bloc.ts'
import { useOddsSections } from '#/match_detail_football/live/odds/use_odds_sections.tsx'
import { useStatisticSections } from '#/match_detail_football/live/statistics/use_statistic_sections.tsx'
import {
  type FootballEventDataType,
  footballEventSections,
} from '#/match_detail_football/sections/football_sections.ts'
import { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'

const advert = {
  place: NativeAdPlace.footballMatchDetailLive,
  after: 'matchProcess',
  isNeverFirst: true,
} as const

type Sections = Partial<Record<FootballEventDataType, MatchSection>>

/** The live tab: the events of the match, its statistics and its odds. */
export function EventWidget() {
  const { matchId, header, summary } = useMatchPage<MatchBaseModel>()
  const bloc = useBloc(
    (it) =>
      new MatchDetailEventBloc(it, new FootballLiveRemote(HttpService.createHttpClient(it)), matchId, header),
  )
  useLiveRequests(bloc.live)
  const phase = useSelected(summary, livePhase)
  const events = useEventsSection(bloc, phase)
  const hasReply = useSubject(bloc.airLive.state) instanceof HasContent
  /** Sections that are filled by the reply alone. Until it comes, nobody knows whether they have data. */
  const others: Sections = { ...useOddsSections(bloc), ...useStatisticSections(bloc) }
  return (
    <LiveTab live={bloc.live} isLoaded={hasReply || events.hasData}>
      <MatchSections<FootballEventDataType>
        page={footballEventSections.page}
        isLoaded
        sections={{ ...(hasReply && others), events }}
        occasion={phase}
        advert={advert}
      />
    </LiveTab>
  )
}
