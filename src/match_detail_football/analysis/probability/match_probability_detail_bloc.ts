/*
 * Fetches the results of earlier matches for one match id and turns the reply into the models of
 * the detail page. The base class holds the content and its loading state, and `getContentData`
 * supplies the result. The bloc owns the remote it is given and ends it together with itself.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import {
  type MatchProbabilityDetailListModel,
  toMatchProbabilityDetailListModel,
} from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import type { FootballAnalysisRemote } from '#/match_detail_football/service/football_analysis_remote.ts'

/** Loads how earlier matches with the same odds as this match ended, for each choice of leagues. */
export class MatchProbabilityDetailBloc extends RxContentBloc<readonly MatchProbabilityDetailListModel[]> {
  private readonly app: IAppService
  private readonly remote: FootballAnalysisRemote
  private readonly matchId: number

  constructor(services: ObjectContainer, remote: FootballAnalysisRemote, matchId: number) {
    super()
    this.app = services.getRequired(IAppService)
    this.remote = remote
    this.matchId = matchId
  }

  override dispose(): void {
    // The remote was handed over in the constructor, so nobody else disposes it. A caller must not
    // share it with another bloc.
    this.remote.dispose()
    super.dispose()
  }

  protected async getContentData(): Promise<Result<readonly MatchProbabilityDetailListModel[]>> {
    // The language may have no value yet. Mandarin is asked for then, so the request can go out
    // anyway.
    const language = this.app.languageType.value ?? LanguageType.mandarin
    const result = await this.remote.getMatchProbabilityDetail(language, this.matchId)
    // A failure is passed on as it came. Only a success has `data` to convert.
    if (result instanceof Failure) return result
    return new Success(result.data.matchProbList.map(toMatchProbabilityDetailListModel))
  }
}
