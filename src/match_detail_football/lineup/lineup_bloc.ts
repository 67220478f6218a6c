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

/** Line-ups are published some time before the match, and ratings change slowly. */
const pauseMs = 60_000

const unknownTeam: LineupTeamDetailsModel = {
  teamId: 0,
  teamName: '',
  regularPlayers: [],
  backupPlayers: [],
  unavailablePlayers: [],
  lastMatchRatings: [],
}

/** Who plays comes from either source; who can't, and how they played last, only from the official one. */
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

/** The line-ups of a match: the official one as soon as there is one, until then the one that is expected. */
export class LineupBloc implements IDispose {
  readonly live: LiveRequests
  readonly official: LiveRequest<VqAirLiveFull>
  readonly predicted: LiveRequest<PerLineup>
  readonly lineup: ValueSubject<LineupDetailsModel> = new ValueSubject()
  /** The players are still to come from the predicted line-up. */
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
      // There is news before the match, too.
      phase: () => (header.value && isSettled(header.value.matchStatus) ? 'over' : 'running'),
      isFinal: () => true,
    })
    this.official = this.live.add(
      (language) => remote.getOfficialLineup(language, matchId),
      (reply) => {
        // An empty file is being written anew.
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

  /** Where the header promises an official line-up, only once that has failed to come. */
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
