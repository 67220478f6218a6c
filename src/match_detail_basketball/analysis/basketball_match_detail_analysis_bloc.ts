/*
 * Holds what the analysis tab of one match needs: the loading of the page and the odds, and the
 * user's choices in the sections. The sections read and change the choices through this object, so
 * a switch and its table stay in step. Some choices go to storage under a key for basketball
 * matches, others last as long as this object. It owns the remote that it is given and disposes it
 * together with the load.
 */
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { AnalysisLoad } from '#/match_detail/analysis/analysis_load.ts'
import { Choice, KeptChoice } from '#/match_detail/kept_choice.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import {
  BasketballJcOddsDisplayType,
  BasketballSameHistoryTrendType,
} from '#/match_detail_basketball/analysis/basketball_display_types.ts'
import { BasketballVsDataFilters } from '#/match_detail_basketball/analysis/basketball_vs_data_filters.ts'
import type { LqJcOdds, VqAnalysisPage } from '#/match_detail_basketball/protos/analysis_pb.ts'
import type { BasketballAnalysisRemote } from '#/match_detail_basketball/service/basketball_analysis_remote.ts'

/** The data of a basketball match's analysis tab. */
export class BasketballMatchDetailAnalysisBloc implements IDispose {
  readonly load: AnalysisLoad<VqAnalysisPage, LqJcOdds>
  readonly vsMatchesFilters: BasketballVsDataFilters
  readonly nearMatchesFilters: BasketballVsDataFilters
  readonly leaguePanLuIsHalf: KeptChoice<boolean>
  /**
   * This choice and the next have no storage, so they start at these values for each new bloc.
   */
  readonly jcOddsDisplayType = new Choice(BasketballJcOddsDisplayType.regular)
  readonly sameHistoryType = new Choice(BasketballSameHistoryTrendType.letGoal)
  /**
   * Kept only for dispose(). The requests use the constructor's parameter.
   */
  private readonly remote: BasketballAnalysisRemote

  constructor(services: ObjectContainer, remote: BasketballAnalysisRemote, matchId: number) {
    this.remote = remote
    // The page is asked for in a language, the odds by the match's id alone.
    this.load = new AnalysisLoad(services, {
      page: { ask: (language) => remote.fetchAnalysis(language, matchId) },
      odds: { ask: () => remote.fetchJcOdds(matchId), needs: 'isOpenPreMatchOdds', isWhole: true },
    })
    const storage = services.getRequired(IStorage)
    // Both sections have the same filters but separate keys, so a choice among the earlier
    // meetings doesn't change the recent matches. Stored choices are found by these strings: after
    // renaming one, the user's choice would be lost.
    this.vsMatchesFilters = new BasketballVsDataFilters(storage, {
      period: 'basketballAnalysisVsMatchesSectionType',
      sameHomeAway: 'basketballAnalysisVsMatchesSameHomeAway',
      matchType: 'basketballVSDataMatchType',
      count: 'basketballVsDataCountType',
    })
    this.nearMatchesFilters = new BasketballVsDataFilters(storage, {
      period: 'basketballAnalysisNearMatchesSectionType',
      sameHomeAway: 'basketballAnalysisNearMatchesSameHomeAway',
      matchType: 'basketballNearMatchesMatchType',
      count: 'basketballNearMatchesCountType',
    })
    // Starts with whole matches if nothing is stored.
    this.leaguePanLuIsHalf = new KeptChoice<boolean>(
      storage,
      matchStorageKey(basketballMatches, 'basketballAnalysisLeagueTrendIsHalf'),
      false,
    )
  }

  /**
   * The load goes first, since its requests run through the remote.
   */
  dispose(): void {
    this.load.dispose()
    this.remote.dispose()
  }
}
