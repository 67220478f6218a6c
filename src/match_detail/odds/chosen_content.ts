import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/**
 * Loads the content for the user's choice. The former content is removed first. So the content of one choice never
 * stands under another, even if a load is late or fails.
 */
export class ChosenContent<K, T> extends RxContentBloc<T> {
  readonly chosen: SeededSubject<K>
  private readonly fetch: (key: K) => Loaded<T>

  constructor(initial: K, fetch: (key: K) => Loaded<T>) {
    super()
    this.chosen = new ValueSubject<K>(initial)
    this.fetch = fetch
  }

  readonly choose = (key: K): void => {
    if (key === this.chosen.value) return
    this.chosen.next(key)
    this.content.next(undefined)
    void this.load()
  }

  protected getContentData(): Loaded<T> {
    return this.fetch(this.chosen.value)
  }
}
