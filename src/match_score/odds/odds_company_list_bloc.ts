/*
 * Loads the bookmakers of one sport in the user's language, as the content of an RxContentBloc.
 * The base class asks for the data, and this one only supplies the request and its parameters.
 */
import type { IAppService } from '#/core/contract/app_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { OddsCompanyModel } from '#/match/model/odds_model.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'

/** The bookmakers whose odds the lists of one sport can show. */
export class OddsCompanyListBloc extends RxContentBloc<readonly OddsCompanyModel[]> {
  private readonly sportsType: SportsType
  private readonly appService: IAppService
  private readonly remoteService: IMatchRemoteService

  constructor(sportsType: SportsType, appService: IAppService, remoteService: IMatchRemoteService) {
    super()
    this.sportsType = sportsType
    this.appService = appService
    this.remoteService = remoteService
  }

  /**
   * The bloc owns the remote service and ends it with itself, so the service must not be shared
   * with others that outlive the bloc.
   */
  override dispose(): void {
    super.dispose()
    this.remoteService.dispose()
  }

  protected async getContentData() {
    const language = this.appService.languageType.value
    // Without a language the load fails instead of giving an empty list, which would look like a
    // sport without bookmakers.
    if (language === undefined) throw new Error('No language yet')
    return this.remoteService.getLiveScoreOddsCompanyList(language, this.sportsType)
  }
}
