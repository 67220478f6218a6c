/*
 * Base for content that depends on the language. A subclass says in `getIn` how to fetch it, and
 * `getContentData` supplies the language that is current at the time of the load. The subscription
 * made in the constructor lasts until `dispose`.
 */
import { distinctUntilChanged, map, skip } from 'rxjs'
import type { ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { Result } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/**
 * Having chosen no language counts as Mandarin, so a change from undefined to Mandarin doesn't
 * load again.
 */
const spoken = (language: LanguageType | undefined) => language ?? LanguageType.mandarin

/** Loads content in the language of the app. It loads again when the user chooses another language. */
export abstract class CatContentBloc<T> extends RxContentBloc<T> {
  protected readonly remoteService: ICatRemoteService
  private readonly appService: IAppService
  private readonly languages

  constructor(remoteService: ICatRemoteService, appService: IAppService) {
    super()
    this.remoteService = remoteService
    this.appService = appService
    // `skip(1)` drops the language that is already set, so subscribing doesn't load. It has to
    // come after `distinctUntilChanged`, which needs that first value for comparison.
    this.languages = appService.languageType
      .pipe(map(spoken), distinctUntilChanged(), skip(1))
      .subscribe(() => void this.load())
  }

  protected abstract getIn(language: LanguageType): Promise<Result<T>>

  protected getContentData(): Promise<Result<T>> {
    return this.getIn(spoken(this.appService.languageType.value))
  }

  override dispose(): void {
    this.languages.unsubscribe()
    // The bloc disposes the service it was given, so that service shouldn't be shared with
    // anything that lives longer.
    this.remoteService.dispose()
    super.dispose()
  }
}
