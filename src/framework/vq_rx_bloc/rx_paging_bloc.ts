import type { IDispose } from '#/framework/vq/dispose.ts'
import { Moment } from '#/framework/vq/moment.ts'
import type { Paging, PagingViewInfo } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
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
  #pageCount = 0
  #isOutdated = false
  #reloadCount = 0
  #lastAnswer: Moment | undefined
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

  /** The end of the last successful load of the whole list. A further page doesn't change this. */
  get lastAnswer(): Moment | undefined {
    return this.#lastAnswer
  }

  get isLoading(): boolean {
    return this.#loader.isLoading
  }

  /** It is being loaded again, or that has failed. A further page doesn't change this. */
  get isOutdated(): boolean {
    return this.#isOutdated
  }

  /** Without an index it fetches the first page. Best what the service answers: the message of its `Failure` is shown. */
  protected abstract getPagingData(pageIndex?: K): Loaded<Paging<T, K>>

  /** An item that has just come, with what the bloc has heard of it since it asked. */
  protected withNews(item: T): T {
    return item
  }

  /** Puts the first page in the place of the list. */
  reload(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    return this.#reload(1, onError)
  }

  /** Puts as many pages as the list has in its place, together: whoever has scrolled down stays at his row. */
  reloadPages(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    return this.#reload(this.#pageCount, onError)
  }

  /** Loads the list of another choice or user. What stood there is gone at once. */
  beginAnew(): void {
    void this.#reload(1)
    // In this order the list is loading. Emptied first, it would have nothing to show for a moment.
    this.listItems.next([])
  }

  /** Appends the page after the last one. */
  loadNext(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    const append = (page: Paging<T, K>) => {
      this.#lastPage = page
      this.#pageCount++
      this.currentListItems.push(...this.unlisted(page.items, this.currentListItems))
      return this.currentListItems
    }
    return this.#loadMore(this.#lastPage?.nextPageIndex, append, onError)
  }

  /** Puts the page before the first one in front, where the server told its index. */
  reloadMore(onError?: OnLoadError): Promise<Result<Paging<T, K>>> {
    const prepend = (page: Paging<T, K>) => {
      this.#firstPage = page
      this.currentListItems.unshift(...this.unlisted(page.items, this.currentListItems))
      return this.currentListItems
    }
    return this.#loadMore(this.#firstPage?.previousPageIndex, prepend, onError)
  }

  /** Of the newest load, once it has ended. */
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
    // It joins a load that is running: taking its place would lose a refresh, or fetch the same page again.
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
