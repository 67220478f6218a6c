/*
 * Loads the analysis of one football match and holds the state that its sections share. A page
 * that arrives sets the team ids and then starts the two requests for odds on played matches, so
 * those follow the page without a call from outside. The filters sit beside the data and get their
 * storage from the service container.
 */
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { AnalysisLoad } from '#/match_detail/analysis/analysis_load.ts'
import { AnalysisRequest } from '#/match_detail/analysis/analysis_request.ts'
import { FootballTableFilters } from '#/match_detail_football/analysis/football_table_filters.ts'
import { FootballVsDataFilters } from '#/match_detail_football/analysis/football_vs_data_filters.ts'
import type {
  VqAnalysisPage,
  VqAnalysisRefreshPage,
  VqNearMatches,
  VqVsMatches,
} from '#/match_detail_football/protos/analysis_pb.ts'
import type { FootballAnalysisRemote } from '#/match_detail_football/service/football_analysis_remote.ts'

type TeamIds = Readonly<Record<'home' | 'away', number>>

/**
 * Several parts of the page name the team, and each part may be missing. The first id that isn't 0
 * is taken; `||` is needed because an unset number in a message is 0, which `??` would accept. If
 * `vsMatches` has 0 and `nearMatches` has 12, the result is 12.
 */
const teamIdOf = (page: VqAnalysisPage, side: 'home' | 'away'): number =>
  page.vsMatches?.[`${side}TeamId`] ||
  page.nearMatches?.[`${side}Matches`]?.teamId ||
  page.leaguePanlu?.[`${side}HalfPanlus`]?.teamId ||
  page.theSamePanKou?.[`${side}Matches`]?.teamId ||
  page.future3Matches?.[`${side}Matches`]?.teamId ||
  0

/** The data of a football match's analysis tab. */
export class MatchDetailAnalysisBloc implements IDispose {
  readonly load: AnalysisLoad<VqAnalysisPage, VqAnalysisRefreshPage>
  /** The odds on the played matches. They are loaded after the page, which has the matches. */
  readonly vsMatchesOdds: AnalysisRequest<VqVsMatches>
  readonly nearMatchesOdds: AnalysisRequest<VqNearMatches>
  /** The ids of the two teams. The first ones that a reply names stay; until then they are 0. */
  readonly teamIds = new ValueSubject<TeamIds>({ home: 0, away: 0 })
  readonly vsMatchesFilters: FootballVsDataFilters
  readonly nearMatchesFilters: FootballVsDataFilters
  readonly tableFilters: FootballTableFilters
  private readonly remote: FootballAnalysisRemote

  constructor(services: ObjectContainer, remote: FootballAnalysisRemote, matchId: number) {
    this.remote = remote
    this.load = new AnalysisLoad(services, {
      page: { ask: (language) => remote.fetchAnalysis(language, matchId) },
      odds: { ask: (language) => remote.fetchAnalysisOdds(language, matchId) },
    })
    this.vsMatchesOdds = new AnalysisRequest(services, {
      ask: (language) => remote.getVsMatchesOdds(language, matchId),
    })
    this.nearMatchesOdds = new AnalysisRequest(services, {
      ask: (language) => remote.getNearMatchesOdds(language, matchId),
    })
    // The callback uses both odds requests, so they are made before this subscription. It does
    // nothing while there is no page.
    this.load.page.content.subscribe((page) => {
      if (!page) return
      const { home, away } = this.teamIds.value
      // Each side is settled by itself: with home 12 and away 0, a later page can still fill in
      // away but can't change home.
      this.teamIds.next({ home: home || teamIdOf(page, 'home'), away: away || teamIdOf(page, 'away') })
      // Neither request waits for the other, and both are called again for each new page.
      void this.vsMatchesOdds.load()
      void this.nearMatchesOdds.load()
    })
    const storage = services.getRequired(IStorage)
    this.vsMatchesFilters = new FootballVsDataFilters(storage, 'footballVsMatches')
    // The third argument replaces the default key `footballNearMatchesOddsType`. Without it, a
    // choice stored under the given key would no longer be found.
    this.nearMatchesFilters = new FootballVsDataFilters(
      storage,
      'footballNearMatches',
      'footballNearMatchesHomeOddsType',
    )
    this.tableFilters = new FootballTableFilters(storage)
  }

  dispose(): void {
    // The bloc also disposes of the remote that it was given, and does so last because the
    // requests above use it.
    this.load.dispose()
    this.vsMatchesOdds.dispose()
    this.nearMatchesOdds.dispose()
    this.remote.dispose()
  }
}
