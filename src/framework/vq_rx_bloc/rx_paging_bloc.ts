import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Paging, PagingViewInfo } from '#/framework/vq/paging.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ContentLoader, type Loaded, type OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'

/**
 * The bloc of a list that is loaded page by page. It supplies `getPagingData`; the view calls `reload` and `loadNext`
 * and draws `pagingView`.
 */
export abstract class RxPagingBloc<T, K = number> implements IDispose {
  readonly #loader = new ContentLoader<T[], Paging<T, K>>([], () => this.pagingView.next(this.#viewInfo()))
  #firstPage?: Paging<T, K>
  #lastPage?: Paging<T, K>
  readonly #keyOf?: (item: T) => unknown

  readonly pagingProgress = this.#loader.progress
  /** All items so far, one list that grows in place. A bloc may publish here too: another list, or this one changed. */
  readonly listItems = this.#loader.content
  readonly pagingEmptyState = this.#loader.emptyState
  readonly isHasNext = new ValueSubject(false)
  readonly pagingView = new ValueSubject<PagingViewInfo<T>>(this.#viewInfo())

  /** With a key, nothing is listed twice although the list has moved on the server between two pages. */
  constructor(keyOf?: (item: T) => unknown) {
    this.#keyOf = keyOf
  }

  get currentListItems(): T[] {
    return this.listItems.value
  }

  /** Without an index it fetches the first page. Best what the service answers: the message of its `Failure` is shown. */
  protected abstract getPagingData(pageIndex?: K): Loaded<Paging<T, K>>

  /** Puts the first page in the place of the list. */
  reload(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    const replace = (page: Paging<T, K>) => {
      this.#firstPage = this.#lastPage = page
      return page.items
    }
    return this.#load(undefined, replace, onError)
  }

  /** Appends the page after the last one. */
  loadNext(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    const append = (page: Paging<T, K>) => {
      this.#lastPage = page
      this.currentListItems.push(...this.#unlisted(page.items))
      return this.currentListItems
    }
    return this.#loadMore(this.#lastPage?.nextPageIndex, append, onError)
  }

  /** Puts the page before the first one in front, where the server told its index. */
  reloadMore(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    const prepend = (page: Paging<T, K>) => {
      this.#firstPage = page
      this.currentListItems.unshift(...this.#unlisted(page.items))
      return this.currentListItems
    }
    return this.#loadMore(this.#firstPage?.previousPageIndex, prepend, onError)
  }

  dispose(): void {
    this.#loader.dispose()
    this.isHasNext.close()
    this.pagingView.close()
  }

  #unlisted(items: readonly T[]): readonly T[] {
    const keyOf = this.#keyOf
    if (!keyOf) return items
    const listed = new Set(this.currentListItems.map(keyOf))
    return items.filter((item) => !listed.has(keyOf(item)))
  }

  async #loadMore(
    pageIndex: K | undefined,
    merge: (page: Paging<T, K>) => T[],
    onError?: OnLoadError,
  ): Promise<Result<Paging<T, K>>> {
    // It joins a load that is running: taking its place would lose a refresh, or fetch the same page again.
    if (this.#loader.isLoading) return this.#loader.outcome()
    if (!this.#lastPage) return this.reload(onError)
    if (pageIndex === undefined) return new Success(this.#lastPage)
    return this.#load(pageIndex, merge, onError)
  }

  #load(
    pageIndex: K | undefined,
    merge: (page: Paging<T, K>) => T[],
    onError?: OnLoadError,
  ): Promise<Result<Paging<T, K>>> {
    const take = (page: Paging<T, K>) => {
      page.setItems(merge(page))
      this.isHasNext.next(this.#lastPage?.nextPageIndex !== undefined)
      return page.items
    }
    return this.#loader.load(() => this.getPagingData(pageIndex), take, onError)
  }

  #viewInfo(): PagingViewInfo<T> {
    return {
      emptyState: this.pagingEmptyState.value,
      itemList: this.listItems.value,
      hasNext: this.isHasNext.value,
    }
  }
}
