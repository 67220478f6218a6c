/*
 * Joins a loading function to the life cycle of a content bloc. The base class asks for the
 * content through getContentData, which passes the app's current language to `ask`.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/** Loads something about a team, in the language of the app. */
export class TeamBloc<T> extends RxContentBloc<T> {
  private readonly app: IAppService
  private readonly remote: IDispose
  private readonly ask: (language: LanguageType) => Promise<T>

  constructor(services: ObjectContainer, remote: IDispose, ask: (language: LanguageType) => Promise<T>) {
    super()
    this.app = services.getRequired(IAppService)
    this.remote = remote
    this.ask = ask
  }

  override dispose(): void {
    // The bloc owns the remote that it was given, so nobody else should go on using it after this.
    this.remote.dispose()
    super.dispose()
  }

  protected getContentData(): Promise<T> {
    // The language is read when loading starts, not in the constructor; mandarin is used while
    // none is set.
    return this.ask(this.app.languageType.value ?? LanguageType.mandarin)
  }
}
