import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Moment } from '#/framework/vq/moment.ts'
import type { Result } from '#/framework/vq/result.ts'
import { ContentLoader, type Loaded, type OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'

/**
 * The base of blocs whose content is loaded by one request. The subclass implements `getContentData`. The view calls
 * `load` and draws `contentEmptyState`.
 */
export abstract class RxContentBloc<T> implements IDispose {
  readonly #loader = new ContentLoader<T | undefined, T>(undefined)

  readonly contentProgress = this.#loader.progress
  /** The data of the last successful load. A subclass may also publish a value here, for example after a change. */
  readonly content = this.#loader.content
  readonly contentEmptyState = this.#loader.emptyState

  /** The time when the last successful load ended. */
  get lastAnswer(): Moment | undefined {
    return this.#loader.lastAnswer
  }

  get isLoading(): boolean {
    return this.#loader.isLoading
  }

  /** Requests the data. If this returns the `Failure` of a service, the view shows its message. */
  protected abstract getContentData(): Loaded<T>

  load(onError?: OnLoadError): Promise<Result<T>> {
    return this.#loader.load(
      () => this.getContentData(),
      (data) => data ?? undefined,
      onError,
    )
  }

  dispose(): void {
    this.#loader.dispose()
  }
}
