import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Moment } from '#/framework/vq/moment.ts'
import type { Result } from '#/framework/vq/result.ts'
import { ContentLoader, type Loaded, type OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'

/**
 * The bloc of a view that shows one thing loaded as a whole. It supplies `getContentData`; the view calls `load` and
 * draws `contentEmptyState`.
 */
export abstract class RxContentBloc<T> implements IDispose {
  readonly #loader = new ContentLoader<T | undefined, T>(undefined)

  readonly contentProgress = this.#loader.progress
  /** What the last successful load brought. A bloc may publish here too: nothing, or the same object changed. */
  readonly content = this.#loader.content
  readonly contentEmptyState = this.#loader.emptyState

  /** The end of the last successful load. */
  get lastAnswer(): Moment | undefined {
    return this.#loader.lastAnswer
  }

  get isLoading(): boolean {
    return this.#loader.isLoading
  }

  /** Best what the service answers: the message of its `Failure` is shown. */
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
