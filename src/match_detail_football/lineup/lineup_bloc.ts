import type { IDispose } from '#/framework/vq/dispose.ts'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { publishNews } from '#/match_detail/live/keep_same.ts'
import type { LiveRequest } from '#/match_detail/live/live_request.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { isSettled } from '#/match_detail_football/football_match_sport.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import {
  OfficialLineupResponseExt,
  PredictedLineupExt,
} from '#/match_detail_football/lineup/lineup_details_ext.ts'
import {
  hasLineup,
  type LineupDetailsModel,
  type LineupTeamDetailsModel,
} from '#/match_detail_football/lineup/lineup_details_model.ts'
import type { PerLineup } from '#/match_detail_football/protos/lineup_pb.ts'
import type { VqAirLiveFull } from '#/match_detail_football/protos/live_pb.ts'
import type { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'

/** Line-ups come out some time before the match and ratings change slowly, so one request a minute is enough. */
const pauseMs = 60_000

const unknownTeam: LineupTeamDetailsModel = {
  teamId: 0,
  teamName: '',
  regularPlayers: [],
  backupPlayers: [],
  unavailablePlayers: [],
  lastMatchRatings: [],
}

/**
 * Joins the shown line-up of a team with what only the official source has: the missing players and the last ratings.
 */
const combined = (
  shown: LineupTeamDetailsModel = unknownTeam,
  official: LineupTeamDetailsModel = unknownTeam,
): LineupTeamDetailsModel => ({
  ...shown,
  teamId: shown.teamId || official.teamId,
  teamName: shown.teamName || official.teamName,
  unavailablePlayers: official.unavailablePlayers,
  lastMatchRatings: official.lastMatchRatings,
})

/** The line-ups of a match. The official one is shown as soon as there is one, and the predicted one until then. */
export class LineupBloc implements IDispose {
  readonly live: LiveRequests
  readonly official: LiveRequest<VqAirLiveFull>
  readonly predicted: LiveRequest<PerLineup>
  readonly lineup: ValueSubject<LineupDetailsModel> = new ValueSubject()
  /** Whether the players are still to come from the predicted line-up. */
  readonly isPredictedAwaited: SeededSubject<boolean> = new ValueSubject(false)
  private readonly remote: FootballLiveRemote
  private readonly header: ValueSubject<MatchBaseModel>
  private officialLineup: LineupDetailsModel | undefined
  private predictedLineup: LineupDetailsModel | undefined

  constructor(
    services: ObjectContainer,
    remote: FootballLiveRemote,
    matchId: number,
    header: ValueSubject<MatchBaseModel>,
  ) {
    this.remote = remote
    this.header = header
    this.live = new LiveRequests(services, {
      // Line-ups change before the match too, so the requests must not wait for its start.
      phase: () => (header.value && isSettled(header.value.matchStatus) ? 'over' : 'running'),
      isFinal: () => true,
    })
    this.official = this.live.add(
      (language) => remote.getOfficialLineup(language, matchId),
      (reply) => {
        // The file is empty while the server writes it again.
        if (this.officialLineup && !reply.lineup && !reply.lastMatchEval) return
        this.officialLineup = OfficialLineupResponseExt.toLineupDetailsModel(reply)
        this.publish()
      },
      { pauseMs },
    )
    this.predicted = this.live.add(
      (language) => remote.getPredictedLineup(language, matchId),
      (reply) => {
        this.predictedLineup = PredictedLineupExt.toLineupDetailsModel(reply)
        this.publish()
      },
      { pauseMs, isDone: () => !this.isPredictedNeeded },
    )
    this.official.state.subscribe((state) => {
      if (state instanceof EmptyFailure) this.askForMissing()
    })
  }

  dispose(): void {
    this.live.dispose()
    this.remote.dispose()
    this.lineup.close()
    this.isPredictedAwaited.close()
  }

  /**
   * Whether the predicted line-up must be loaded. If the header also promises an official one, that is only the case
   * once the official one has failed to come.
   */
  private get isPredictedNeeded(): boolean {
    const { hasOfficialLineup = false, hasPredictedLineup = false } = this.header.value ?? {}
    if (!hasPredictedLineup || !hasOfficialLineup) return hasPredictedLineup
    if (this.officialLineup) return !hasLineup(this.officialLineup)
    return this.official.state.value instanceof EmptyFailure
  }

  private publish(): void {
    const { officialLineup: official, header } = this
    const isOfficial = header.value?.hasOfficialLineup && official && hasLineup(official)
    const predicted = header.value?.hasPredictedLineup ? this.predictedLineup : undefined
    const shown = isOfficial ? official : predicted
    publishNews(this.lineup, {
      isPredicted: shown?.isPredicted ?? false,
      homeTeam: combined(shown?.homeTeam, official?.homeTeam),
      awayTeam: combined(shown?.awayTeam, official?.awayTeam),
    })
    this.askForMissing()
  }

  private askForMissing(): void {
    const isAwaited = this.isPredictedNeeded && !this.predictedLineup
    if (isAwaited !== this.isPredictedAwaited.value) this.isPredictedAwaited.next(isAwaited)
    if (isAwaited) this.predicted.wake()
  }
}
