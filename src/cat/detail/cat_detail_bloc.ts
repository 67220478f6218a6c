/*
 * Fetches the briefing of the match whose schedule id was given at construction. The base class
 * decides when to load and in which language, and this class adds only the request.
 */
import { CatContentBloc } from '#/cat/bloc/cat_content_bloc.ts'
import type { CatDetailModel } from '#/cat/model/cat_models.ts'
import type { ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'

/** The briefing on one match. */
export class CatDetailBloc extends CatContentBloc<CatDetailModel> {
  private readonly scheduleId: number

  constructor(remoteService: ICatRemoteService, appService: IAppService, scheduleId: number) {
    super(remoteService, appService)
    // Can be set only after `super`, so the base constructor must not load by itself: `getIn`
    // would ask with an undefined id.
    this.scheduleId = scheduleId
  }

  protected getIn(language: LanguageType) {
    return this.remoteService.getCatDetail(this.scheduleId, language)
  }
}
