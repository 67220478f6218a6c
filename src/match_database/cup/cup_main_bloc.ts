import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { CupContentModel } from '#/match_database/league/cup_content_model.ts'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { LeagueTabBloc } from '#/match_database/league/league_tab_bloc.ts'

/** Asks for one stage of a cup. Without a `groupId` the servers choose the stage. */
export type GetCupContent<Team, Match> = (
  client: HttpClient,
  season: LeagueSeason,
  groupId: number | undefined,
) => Loaded<CupContentModel<Team, Match>>

export class CupMainBloc<Team, Match> extends LeagueTabBloc<CupContentModel<Team, Match>> {
  readonly cupGroup = this.choice(
    ({ cupGroups }) => cupGroups,
    ({ id }) => id,
  )
  private readonly getCupContent: GetCupContent<Team, Match>

  constructor(services: ObjectContainer, props: LeagueTabProps, getCupContent: GetCupContent<Team, Match>) {
    super(services, props)
    this.getCupContent = getCupContent
  }

  protected ask(client: HttpClient, season: LeagueSeason) {
    return this.getCupContent(client, season, this.cupGroup.selected?.id)
  }
}
