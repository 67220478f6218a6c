import type { IAppService } from '#/core/contract/app_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromJsonHttpResult, fromText } from '#/core/http/remote_service.ts'
import { type JsonMembers, readMembers } from '#/core/json/json_members.ts'
import { integer, list, optional, text } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { LeagueModel } from '#/match_database/model/database_content_model.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'

const leagueMembers = {
  id: ['sclassID', integer],
  name: text,
  type: ['kind', LeagueType.of],
  image: ['sclassPic', optional(text)],
} satisfies JsonMembers

const readLeagues = fromJsonHttpResult((data): readonly LeagueModel[] =>
  convertReadable(list(data), (league) => readMembers(leagueMembers, league)),
)

/** The leagues of one sport that are looked up most. */
export class HotLeaguesBloc extends RxContentBloc<readonly LeagueModel[]> {
  private readonly client: HttpClient
  private readonly appService: IAppService
  private readonly sportsType: SportsType

  constructor(client: HttpClient, appService: IAppService, sportsType: SportsType) {
    super()
    this.client = client
    this.appService = appService
    this.sportsType = sportsType
  }

  override dispose(): void {
    super.dispose()
    this.client.close()
  }

  protected getContentData() {
    return askDatabase(
      this.client,
      HttpRequestUrlType.api,
      '/info/sclasspop',
      { lang: this.appService.languageType.value, typeid: this.sportsType },
      fromText((text) => readLeagues(JSON.parse(text))),
    )
  }
}
