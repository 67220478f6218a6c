import type { IDispose } from '#/framework/vq/dispose.ts'
import { Moment } from '#/framework/vq/moment.ts'
import type { Paging, PagingViewInfo } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ContentLoader, type Loaded, type OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'

/**
 * The base of blocs whose list is loaded page by page. The subclass implements `getPagingData`. The view calls `reload`
 * and `loadNext`, and draws `pagingView`.
 */
export abstract class RxPagingBloc<T, K = number> implements IDispose {
  readonly #loader = new ContentLoader<T[], Paging<T, K>>([], () => this.pagingView.next(this.#viewInfo()))
  #firstPage?: Paging<T, K>
  #lastPage?: Paging<T, K>
  #pageCount = 0
  #isOutdated = false
  #reloadCount = 0
  #lastAnswer: Moment | undefined
  readonly #keyOf?: (item: T) => unknown

  readonly pagingProgress = this.#loader.progress
  /**
   * All items that have been loaded. Further pages are added to the same array. A subclass may also publish a list
   * here.
   */
  readonly listItems = this.#loader.content
  readonly pagingEmptyState = this.#loader.emptyState
  readonly isHasNext = new ValueSubject(false)
  readonly pagingView = new ValueSubject<PagingViewInfo<T>>(this.#viewInfo())

  /**
   * With `keyOf`, no item is listed twice. Otherwise that can happen if the server's list changes between the requests
   * for two pages.
   */
  constructor(keyOf?: (item: T) => unknown) {
    this.#keyOf = keyOf
  }

  get currentListItems(): T[] {
    return this.listItems.value
  }

  /** The time when the list was last loaded from its first page on. Further pages don't count. */
  get lastAnswer(): Moment | undefined {
    return this.#lastAnswer
  }

  get isLoading(): boolean {
    return this.#loader.isLoading
  }

  /** Whether the list is being loaded again from the first page on, or the last try of that has failed. */
  get isOutdated(): boolean {
    return this.#isOutdated
  }

  /**
   * Requests a page, the first one if there is no index. If this returns the `Failure` of a service, the view shows its
   * message.
   */
  protected abstract getPagingData(pageIndex?: K): Loaded<Paging<T, K>>

  /** Updates an item of a new page with changes that the bloc has heard of since it sent the request. */
  protected withNews(item: T): T {
    return item
  }

  /** Loads the first page, which replaces the list. */
  reload(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    return this.#reload(1, onError)
  }

  /** Loads as many pages as the list has, and then replaces it. So users who have scrolled down stay at their row. */
  reloadPages(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    return this.#reload(this.#pageCount, onError)
  }

  /** Empties the list at once and loads it anew, for example for another user. */
  beginAnew(): void {
    void this.#reload(1)
    // The load has to begin first. Otherwise the view would say for a moment that there is no data.
    this.listItems.next([])
  }

  /** Loads the next page and appends it to the list. */
  loadNext(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    const append = (page: Paging<T, K>) => {
      this.#lastPage = page
      this.#pageCount++
      this.currentListItems.push(...this.unlisted(page.items, this.currentListItems))
      return this.currentListItems
    }
    return this.#loadMore(this.#lastPage?.nextPageIndex, append, onError)
  }

  /** Loads the page before the first one and puts it in front of the list, if the server has such a page. */
  reloadMore(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    const prepend = (page: Paging<T, K>) => {
      this.#firstPage = page
      this.currentListItems.unshift(...this.unlisted(page.items, this.currentListItems))
      return this.currentListItems
    }
    return this.#loadMore(this.#firstPage?.previousPageIndex, prepend, onError)
  }

  /** The result of the newest load, once it has ended. */
  outcome(): Promise<Result<Paging<T, K>>> {
    return this.#loader.outcome()
  }

  dispose(): void {
    this.#loader.dispose()
    this.isHasNext.close()
    this.pagingView.close()
  }

  /** Returns the items of a further page that the list doesn't have yet. */
  protected unlisted(items: readonly T[], list: readonly T[]): readonly T[] {
    const keyOf = this.#keyOf
    if (!keyOf) return items
    const listed = new Set(list.map(keyOf))
    return items.filter((item) => !listed.has(keyOf(item)))
  }

  #reload(pageCount: number, onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    this.#isOutdated = true
    const number = ++this.#reloadCount
    const further: Paging<T, K>[] = []
    const fetch = async () => {
      const first = await this.getPagingData()
      let last = dataOf(first)
      const isWanted = () => number === this.#reloadCount && !this.listItems.closed
      while (isWanted() && further.length + 1 < pageCount && last.nextPageIndex !== undefined) {
        last = dataOf(await this.getPagingData(last.nextPageIndex))
        further.push(last)
      }
      const { items } = dataOf(first)
      for (const page of further) items.push(...this.unlisted(page.items, items))
      return first
    }
    const replace = (first: Paging<T, K>) => {
      this.#isOutdated = false
      this.#lastAnswer = new Moment()
      this.#firstPage = first
      this.#lastPage = further.at(-1) ?? first
      this.#pageCount = 1 + further.length
      return first.items
    }
    return this.#load(fetch, replace, onError)
  }

  async #loadMore(
    pageIndex: K | undefined,
    merge: (page: Paging<T, K>) => T[],
    onError?: OnLoadError,
  ): Promise<Result<Paging<T, K>>> {
    // Waits for a running load instead of beginning another. Otherwise a reload would be lost, or a page be loaded
    // twice.
    if (this.#loader.isLoading) return this.#loader.outcome()
    if (!this.#lastPage) return this.reload(onError)
    if (pageIndex === undefined) return new Success(this.#lastPage)
    return this.#load(() => this.getPagingData(pageIndex), merge, onError)
  }

  #load(
    fetch: () => Loaded<Paging<T, K>>,
    merge: (page: Paging<T, K>) => T[],
    onError?: OnLoadError,
  ): Promise<Result<Paging<T, K>>> {
    const take = (page: Paging<T, K>) => {
      page.setItems(page.items.map((item) => this.withNews(item)))
      page.setItems(merge(page))
      this.isHasNext.next(this.#lastPage?.nextPageIndex !== undefined)
      return page.items
    }
    return this.#loader.load(fetch, take, onError)
  }

  #viewInfo(): PagingViewInfo<T> {
    return {
      emptyState: this.pagingEmptyState.value,
      itemList: this.listItems.value,
      hasNext: this.isHasNext.value,
    }
  }
}

function dataOf<D>(answer: D | Result<D>): D {
  if (answer instanceof Failure) throw answer
  return answer instanceof Success ? answer.data : answer
}
