import { IAppService } from '#/core/contract/app_service.ts'
import { WordHelper } from '#/core/text/word_helper.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ServiceBuilder, ServiceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/** Loads the options of a filter. */
export class FilterContentBloc<T> extends RxContentBloc<T> {
  private readonly fetch: () => Promise<Result<T>>
  private readonly remote: IDispose | undefined

  constructor(fetch: () => Promise<Result<T>>, remote?: IDispose) {
    super()
    this.fetch = fetch
    this.remote = remote
  }

  override dispose(): void {
    super.dispose()
    this.remote?.dispose()
  }

  protected async getContentData(): Promise<Result<T>> {
    // The options are grouped by their first letters, which needs the dictionaries of `WordHelper`.
    const [result] = await Promise.all([this.fetch(), WordHelper.prepare()])
    return result
  }
}

/** For `useBloc`: a bloc that loads its options with a remote service of its own. */
export function filterBlocOf<T, R extends IDispose>(
  remoteKey: ServiceKey<R>,
  fetch: (remote: R, language: LanguageType) => Promise<Result<T>>,
): ServiceBuilder<FilterContentBloc<T>> {
  return (it) => {
    const remote = it.getRequired(remoteKey)
    const { languageType } = it.getRequired(IAppService)
    return new FilterContentBloc(() => fetch(remote, languageType.value!), remote)
  }
}
