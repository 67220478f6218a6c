import { fromBinary } from '@bufbuild/protobuf'
import type { Unsubscribable } from 'rxjs'
import type { IAppService } from '#/core/contract/app_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { dataOrThrow, Success } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { LeaguePlusModel } from '#/match_database/model/database_content_model.ts'
import { TeamSearchSchema } from '#/match_database/protos/database_pb.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'
import type { DatabaseContentService } from '#/match_database/service/database_content_service.ts'

export interface SearchTeamModel {
  readonly id: number
  readonly name: string
}

export interface SearchResultModel {
  readonly leagueList: readonly LeaguePlusModel[]
  readonly teamList: readonly SearchTeamModel[]
}

const comparable = (text: string) => text.replaceAll(' ', '').toLowerCase()

/**
 * Searches the leagues in a sport's index, and the teams on the server. Each of the two results is shown as soon as it
 * has come. If one can't be loaded, the load fails, but the other result stays.
 */
export class SearchResultBloc extends RxContentBloc<SearchResultModel> {
  private readonly client: HttpClient
  private readonly appService: IAppService
  private readonly index: DatabaseContentService
  private readonly searchPath: string
  private readonly keyword: string
  private readonly following: Unsubscribable
  private teamList: readonly SearchTeamModel[] = []

  constructor(
    client: HttpClient,
    appService: IAppService,
    index: DatabaseContentService,
    searchPath: string,
    keyword: string,
  ) {
    super()
    this.client = client
    this.appService = appService
    this.index = index
    this.searchPath = searchPath
    this.keyword = keyword
    this.following = index.contentSubject.subscribe(() => this.showHits())
  }

  override dispose(): void {
    super.dispose()
    this.following.unsubscribe()
    this.client.close()
  }

  protected async getContentData(): Promise<SearchResultModel> {
    const [index, teams] = await Promise.all([this.index.ensureLoaded(), this.searchTeams()])
    dataOrThrow(index)
    dataOrThrow(teams)
    return this.hits()
  }

  private async searchTeams() {
    const result = await askDatabase(
      this.client,
      HttpRequestUrlType.pcf,
      `/bfmatch/api/info/${this.searchPath}/search`,
      { lang: this.appService.languageType.value, key: this.keyword },
      (bytes) =>
        fromBinary(TeamSearchSchema, bytes).searchResult.map(({ teamId, teamName }) => ({
          id: teamId,
          name: teamName,
        })),
    )
    if (result instanceof Success) {
      this.teamList = result.data
      this.showHits()
    }
    return result
  }

  private hits(): SearchResultModel {
    const keyword = comparable(this.keyword)
    const isHit = (name = '') => comparable(name).includes(keyword)
    const leagues = this.index.contentSubject.value?.leagueList ?? []
    return {
      leagueList: leagues.filter(({ name, fullName }) => isHit(name) || isHit(fullName)),
      teamList: this.teamList,
    }
  }

  private showHits(): void {
    const hits = this.hits()
    if (hits.leagueList.length > 0 || hits.teamList.length > 0) this.content.next(hits)
  }
}
