import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { getPlayerInfo, type PlayerInfoModel } from '#/match_database_football/player/player_info.ts'
import {
  getPlayerMatchData,
  type PlayerMatchDataModel,
} from '#/match_database_football/player/player_matches.ts'
import {
  getPlayerYearTechStatsList,
  type PlayerYearTechStatsModel,
} from '#/match_database_football/player/player_stats.ts'

/** One of the things that the servers tell of a player, in the language of the app. */
abstract class PlayerBloc<T> extends RxContentBloc<T> {
  private readonly client: HttpClient
  private readonly appService: IAppService
  private readonly playerId: number

  constructor(services: ObjectContainer, playerId: number) {
    super()
    this.client = HttpService.createHttpClient(services)
    this.appService = services.getRequired(IAppService)
    this.playerId = playerId
  }

  protected abstract readonly ask: (client: HttpClient, language: LanguageType, playerId: number) => Loaded<T>

  override dispose(): void {
    super.dispose()
    this.client.close()
  }

  protected getContentData(): Loaded<T> {
    return this.ask(this.client, this.appService.languageType.value!, this.playerId)
  }
}

export class PlayerInfoBloc extends PlayerBloc<PlayerInfoModel> {
  protected readonly ask = getPlayerInfo
}

export class PlayerStatsBloc extends PlayerBloc<readonly PlayerYearTechStatsModel[]> {
  /** Nothing for all seasons together. */
  readonly selectedYear = new ValueSubject<string | undefined>(undefined)
  protected readonly ask = getPlayerYearTechStatsList

  changeYear(year: string | undefined): void {
    this.selectedYear.next(year)
  }
}

export class PlayerMatchBloc extends PlayerBloc<PlayerMatchDataModel> {
  /** Nothing for all leagues. */
  readonly selectedLeagueId = new ValueSubject<number | undefined>(undefined)
  protected readonly ask = getPlayerMatchData

  changeLeague(leagueId: number | undefined): void {
    this.selectedLeagueId.next(leagueId)
  }
}
