/*
 * Plugs the request for the list of briefings into the base class, which supplies the remote
 * service and hands in the language.
 */
import { CatContentBloc } from '#/cat/bloc/cat_content_bloc.ts'
import type { CatModel } from '#/cat/model/cat_models.ts'
import type { LanguageType } from '#/core/type/language_type.ts'

/** The matches that have a briefing. */
export class CatMainBloc extends CatContentBloc<CatModel[]> {
  protected getIn(language: LanguageType) {
    return this.remoteService.getCatList(language)
  }
}
