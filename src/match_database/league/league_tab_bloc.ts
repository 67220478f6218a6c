/*
 * Gives the tabs of a league's page what their requests share: a client of their own, the current
 * language and the league. The base class decides when to load and passes the season; this class
 * adds the rest and hands it to `ask`, where a subclass makes the request.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { SeasonTabBloc } from '#/match_database/league/season_tab_bloc.ts'

/** The bloc of a tab on a league's page, with the client for its requests. */
export abstract class LeagueTabBloc<T> extends SeasonTabBloc<T> {
  private readonly client: HttpClient
  private readonly appService: IAppService
  private readonly leagueId: number

  constructor(services: ObjectContainer, { leagueId, season }: LeagueTabProps) {
    super(season)
    this.client = HttpService.createHttpClient(services)
    this.appService = services.getRequired(IAppService)
    this.leagueId = leagueId
  }

  protected abstract ask(client: HttpClient, season: LeagueSeason): Loaded<T>

  /**
   * The base class ends its subscriptions first, so a change of season can't start a request on a
   * client that is already closed.
   */
  override dispose(): void {
    super.dispose()
    this.client.close()
  }

  protected getSeasonData(season: string): Loaded<T> {
    // Read for each request, so the next load uses a language that changed meanwhile. It must have
    // a value by then.
    const language = this.appService.languageType.value!
    return this.ask(this.client, { language, leagueId: this.leagueId, season })
  }
}
