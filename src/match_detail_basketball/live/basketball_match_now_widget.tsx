/*
 * Puts together the live tab of a match from six sections that share one bloc. The bloc gets the
 * match's id and header from the surrounding match page and its own remote for the requests. The
 * section hooks read the bloc's subjects, except for the process section, which needs just the
 * match id. LiveTab receives the state of the live requests, and MatchSections places the
 * sections.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSelected } from '#/framework/vq/use_subject.ts'
import { livePhase } from '#/match_detail/live/live_request.ts'
import { LiveTab } from '#/match_detail/live/live_tab.tsx'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { type MatchSection, MatchSections } from '#/match_detail/sections/match_sections.tsx'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { BasketballMatchDetailMatchNowBloc } from '#/match_detail_basketball/live/basketball_match_detail_match_now_bloc.ts'
import { useEventsSection } from '#/match_detail_basketball/live/use_events_section.tsx'
import { useOddsSection } from '#/match_detail_basketball/live/use_odds_section.tsx'
import { useProcessSection } from '#/match_detail_basketball/live/use_process_section.tsx'
import { useScoreSection } from '#/match_detail_basketball/live/use_score_section.tsx'
import {
  type BasketballMatchDetailNowType,
  basketballEventSections,
} from '#/match_detail_basketball/sections/basketball_sections.ts'
import { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'
import { usePlayersSection } from '#/match_detail_basketball/statistic/use_players_section.tsx'
import { useTeamsSection } from '#/match_detail_basketball/statistic/use_teams_section.tsx'

/**
 * The value of after has to be a key of the sections below. The const assertion keeps it a literal
 * type instead of a plain string.
 */
const advert = {
  place: NativeAdPlace.basketballMatchDetailLive,
  after: 'matchProcess',
  isNeverFirst: true,
} as const

/** The live tab of a basketball match. */
export function BasketballMatchNowWidget() {
  const { matchId, header, summary } = useMatchPage<BasketballMatchDetailHeaderModel>()
  const bloc = useBloc(
    (it) =>
      new BasketballMatchDetailMatchNowBloc(
        it,
        new BasketballLiveRemote(HttpService.createHttpClient(it)),
        matchId,
        header,
      ),
  )
  // The tab counts as loaded while this state is a HasContent.
  const state = useLiveRequests(bloc.live)
  // The values are hooks, so they must all run on every render in the same order; don't make an
  // entry conditional. Note the keys: teamData holds the players and teamStatistic the teams.
  const sections: Partial<Record<BasketballMatchDetailNowType, MatchSection>> = {
    score: useScoreSection(bloc),
    odds: useOddsSection(bloc),
    matchProcess: useProcessSection(matchId),
    matchEvent: useEventsSection(bloc),
    teamData: usePlayersSection(bloc),
    teamStatistic: useTeamsSection(bloc),
  }
  // Loading is reported through LiveTab alone. MatchSections is told that it is loaded from the
  // start, and a section says through its own hasData whether it has something to show.
  return (
    <LiveTab live={bloc.live} isLoaded={state instanceof HasContent}>
      <MatchSections
        page={basketballEventSections.page}
        isLoaded
        sections={sections}
        occasion={useSelected(summary, livePhase)}
        advert={advert}
      />
    </LiveTab>
  )
}
