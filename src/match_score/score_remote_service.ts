import { getText } from '#/core/http/remote_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LiveScoreRemote } from '#/match/live/live_service.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { OddsRemote } from '#/match_score/odds/odds_service.ts'
import type { ScheduleRemote } from '#/match_score/schedule/schedule_list_bloc.ts'

/** Loads what one sport's lists show: matches `S`, their changes `C` and their odds. `L` is the type of the list. */
export interface ScoreRemote<S extends SportSchedule, C, L extends number>
  extends LiveScoreRemote<S, C, L>,
    OddsRemote,
    ScheduleRemote<S> {}

interface OddsDecoder {
  decode(text: string, companyId: number): ScheduleOddsModel[]
}

/** The feeds with the odds of one source: `all` has every match, `changes` only what has just changed. */
export interface OddsFeeds {
  readonly all: readonly [path: string, decoder: OddsDecoder]
  readonly changes: readonly [path: string, decoder: OddsDecoder]
}

/** The common part of both sports' remote services. */
export abstract class ScoreRemoteService<League extends LeagueModel> implements OddsRemote, IDispose {
  protected readonly client: HttpClient
  private readonly selectedLeagues: SelectedLeagueService<League>

  constructor(client: HttpClient, selectedLeagues: SelectedLeagueService<League>) {
    this.client = client
    this.selectedLeagues = selectedLeagues
  }

  getLiveOdds(companyId: number) {
    return this.getOdds(companyId, 'all')
  }

  getLiveOddsChange(companyId: number) {
    return this.getOdds(companyId, 'changes')
  }

  dispose(): void {
    this.client.close()
  }

  protected abstract oddsFeedsOf(companyId: number): OddsFeeds

  /** Whether the user has chosen this league for the custom list. */
  protected isSelected({ id }: LeagueModel): boolean {
    return this.selectedLeagues.leagueListController.value.some((league) => league.id === id)
  }

  private getOdds(companyId: number, name: keyof OddsFeeds) {
    const [path, decoder] = this.oddsFeedsOf(companyId)[name]
    return getText(this.client, path, (text) => decoder.decode(text, companyId))
  }
}
