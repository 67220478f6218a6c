import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

type AskForPlayer<T> = (client: HttpClient, language: LanguageType, playerId: number) => Loaded<T>

/** Loads one kind of information about a player, in the language of the app. */
export class PlayerBloc<T> extends RxContentBloc<T> {
  private readonly client: HttpClient
  private readonly appService: IAppService
  private readonly playerId: number
  private readonly ask: AskForPlayer<T>

  constructor(services: ObjectContainer, playerId: number, ask: AskForPlayer<T>) {
    super()
    this.client = HttpService.createHttpClient(services)
    this.appService = services.getRequired(IAppService)
    this.playerId = playerId
    this.ask = ask
  }

  override dispose(): void {
    super.dispose()
    this.client.close()
  }

  protected getContentData(): Loaded<T> {
    return this.ask(this.client, this.appService.languageType.value!, this.playerId)
  }
}
