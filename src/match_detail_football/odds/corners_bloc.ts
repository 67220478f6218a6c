/*
 * Holds the corner header of one match and feeds it from a live request. Each reply is converted
 * to a model and handed to `publishNews` together with `corners`. The state in that same subject
 * then decides the phase of the requests, so data and timing form a loop.
 */
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { publishNews } from '#/match_detail/live/keep_same.ts'
import { livePhase } from '#/match_detail/live/live_request.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { isSettled } from '#/match_detail_football/football_match_sport.ts'
import {
  type FootballCornerOddsDetailHeaderModel,
  toFootballCornerOddsDetailHeaderModel,
} from '#/match_detail_football/odds/corner_odds_models.ts'
import type { FootballOddsDetailRemote } from '#/match_detail_football/service/football_odds_detail_remote.ts'

const { notStarted } = FootballMatchStatus

/** Keeps the corners of both teams up to date. */
export class CornersBloc implements IDispose {
  readonly corners = new ValueSubject<FootballCornerOddsDetailHeaderModel>()
  readonly live: LiveRequests

  constructor(services: ObjectContainer, remote: FootballOddsDetailRemote, matchId: number) {
    this.live = new LiveRequests(services, {
      phase: () => {
        // Nothing has been published before the first reply, so the match counts as not started
        // until a reply gives its real state.
        const { matchState = notStarted } = this.corners.value ?? {}
        return livePhase({ isNotStarted: matchState === notStarted, isSettled: isSettled(matchState) })
      },
      isFinal: () => true,
    })
    // The language is a parameter, so this callback holds only the match's ID and no language of
    // its own.
    this.live.add(
      (language) => remote.fetchCornerOddsHeader(language, matchId),
      (match) => publishNews(this.corners, toFootballCornerOddsDetailHeaderModel(match)),
    )
  }

  dispose(): void {
    this.live.dispose()
  }
}
