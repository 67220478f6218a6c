/*
 * Loads the rows of a table about betting lines for the chosen kind of matches. The request comes
 * in as a function, so one class serves tables with different types of rows.
 */
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'
import { LeagueLineType } from '#/match_database_football/league/line_records.ts'

export type GetLineRecords<Team> = (
  client: HttpClient,
  season: LeagueSeason,
  type: LeagueLineType,
) => Loaded<readonly Team[]>

export class LeagueLineBloc<Team> extends LeagueTabBloc<readonly Team[]> {
  readonly type = this.lastingChoice(LeagueLineType.all)
  private readonly getLineRecords: GetLineRecords<Team>

  constructor(services: ObjectContainer, props: LeagueTabProps, getLineRecords: GetLineRecords<Team>) {
    // The base constructor runs before `getLineRecords` is set, so it must not call `ask`.
    super(services, props)
    this.getLineRecords = getLineRecords
  }

  /**
   * Reads the choice at the time of the call, so it must be set before a new request starts.
   */
  protected ask(client: HttpClient, season: LeagueSeason) {
    return this.getLineRecords(client, season, this.type.value)
  }
}
