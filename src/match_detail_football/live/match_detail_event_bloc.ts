import { firstValueFrom, skip } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { EmptyLoading } from '#/framework/vq/empty_state.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import type { LiveRequest } from '#/match_detail/live/live_request.ts'
import { livePhase } from '#/match_detail/live/live_request.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { footballMatchSport, isSettled } from '#/match_detail_football/football_match_sport.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { MatchEvents } from '#/match_detail_football/live/events/match_events.ts'
import { MatchOdds } from '#/match_detail_football/live/odds/match_odds.ts'
import { MatchStatistics } from '#/match_detail_football/live/statistics/match_statistics.ts'
import type { VqAirLiveFull, VqCornerEvents, VqTxtLive } from '#/match_detail_football/protos/live_pb.ts'
import type { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'

const commentaryPauseMs = 60_000
/** How long the goals wait for the first corners. Corners that come later would push apart the goals that are read. */
const patienceWithCornersMs = 500

/** Keeps the live tab of a match up to date. Each part of the tab takes what it needs from a reply. */
export class MatchDetailEventBloc implements IDispose {
  readonly matchId: number
  readonly live: LiveRequests
  /** The request that fills all sections. */
  readonly airLive: LiveRequest<VqAirLiveFull>
  readonly corners: LiveRequest<VqCornerEvents>
  readonly events: MatchEvents
  readonly odds: MatchOdds
  readonly statistics: MatchStatistics
  private readonly remote: FootballLiveRemote
  private isFinal = true

  constructor(
    services: ObjectContainer,
    remote: FootballLiveRemote,
    matchId: number,
    header: ValueSubject<MatchBaseModel>,
  ) {
    this.matchId = matchId
    this.remote = remote
    const storage = services.getRequired(IStorage)
    this.events = new MatchEvents(storage)
    this.odds = new MatchOdds(storage)
    this.statistics = new MatchStatistics(storage)
    this.live = new LiveRequests(services, {
      phase: () => livePhase(header.value && footballMatchSport.summary(header.value, matchId)),
      isFinal: () => this.isFinal,
    })
    this.airLive = this.live.add(
      async (language) => {
        const reply = await remote.fetchEvent(language, matchId)
        await this.awaitCorners()
        return reply
      },
      (reply) => this.takeReply(reply),
    )
    this.corners = this.live.add(
      (language) => remote.fetchCornerEvent(language, matchId),
      ({ timeCorners }) => this.events.takeCorners(timeCorners),
    )
    this.live.add<VqTxtLive>(
      (language) => remote.fetchTextLive(language, matchId),
      ({ txtLives }) => this.events.hasTextLive.next(txtLives.length > 0),
      { pauseMs: commentaryPauseMs, isDone: () => this.events.hasTextLive.value },
    )
  }

  dispose(): void {
    this.live.dispose()
    this.remote.dispose()
  }

  private async awaitCorners(): Promise<void> {
    const { state } = this.corners
    if (!(state.value instanceof EmptyLoading)) return
    const hasAnswer = firstValueFrom(state.pipe(skip(1)), { defaultValue: undefined })
    await Promise.race([hasAnswer, wait(patienceWithCornersMs)])
  }

  /** While the servers write the file anew, it may be empty or missing. What is shown then stays. */
  private takeReply(reply: VqAirLiveFull): void {
    if (reply.info) this.isFinal = isSettled(reply.info.stateCode)
    if (reply.info || reply.events) this.events.take(reply.events?.eventList ?? [])
    this.odds.take(reply)
    this.statistics.take(reply)
  }
}
