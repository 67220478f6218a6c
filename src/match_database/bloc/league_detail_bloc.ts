import { fromBinary } from '@bufbuild/protobuf'
import type { IAppService } from '#/core/contract/app_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { LeaguePlusModel } from '#/match_database/model/database_content_model.ts'
import { LeagueDetailsSchema } from '#/match_database/protos/database_pb.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'

/** The name and the seasons of a league or cup, and the season that all tabs of its page show. */
export class LeagueDetailBloc extends RxContentBloc<LeaguePlusModel> {
  /**
   * The newest season until the user chooses another. Undefined until the league is known, and for a league that has no
   * season yet.
   */
  readonly selectedSeasonSubject = new ValueSubject<string | undefined>(undefined)
  private readonly client: HttpClient
  private readonly appService: IAppService
  private readonly sportsType: SportsType
  private readonly leagueId: number

  constructor(client: HttpClient, appService: IAppService, sportsType: SportsType, leagueId: number) {
    super()
    this.client = client
    this.appService = appService
    this.sportsType = sportsType
    this.leagueId = leagueId
    this.content.subscribe((league) => {
      const [newest] = league?.seasonList ?? []
      if (newest !== undefined && this.selectedSeasonSubject.value === undefined)
        this.setSelectedSeason(newest)
    })
  }

  setSelectedSeason(season: string): void {
    this.selectedSeasonSubject.next(season)
  }

  override dispose(): void {
    super.dispose()
    this.selectedSeasonSubject.close()
    this.client.close()
  }

  protected getContentData() {
    return askDatabase(
      this.client,
      HttpRequestUrlType.pcf,
      '/bfmatch/api/database/v1/leaguedetail',
      { lang: this.appService.languageType.value, sid: this.leagueId, kind: this.sportsType },
      (bytes): LeaguePlusModel => {
        const { id, name, kind, seasonList } = fromBinary(LeagueDetailsSchema, bytes)
        return { id, name, type: LeagueType.of(kind), seasonList }
      },
    )
  }
}
