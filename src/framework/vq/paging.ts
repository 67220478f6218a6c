import type { EmptyState } from '#/framework/vq/empty_state.ts'
import { toInt } from '#/framework/vq/value_ext.ts'

/** A page of a list, as loaded from a server. `K` is the type of the index by which the server finds a page. */
export class Paging<T, K = number> {
  /** The items of this page. `RxPagingBloc` replaces them with the whole list that has been loaded so far. */
  items: T[]
  /** The index of the next page. The last page has none. */
  readonly nextPageIndex?: K
  /** The index of the page before. Only lists that start in the middle have one. */
  readonly previousPageIndex?: K

  constructor(items: T[], nextPageIndex?: K, previousPageIndex?: K) {
    this.items = items
    this.nextPageIndex = nextPageIndex
    this.previousPageIndex = previousPageIndex
  }

  setItems(items: T[]): void {
    this.items = items
  }
}

/** Everything that the view of a paged list needs. */
export interface PagingViewInfo<T> {
  readonly emptyState: EmptyState<T[]>
  readonly itemList?: T[]
  readonly hasNext: boolean
}

/** Returns the index of the next page from a JSON reply. Gives nothing if this is the last page. */
export function getNextPageIndex(reply: Readonly<Record<string, unknown>>): number | undefined {
  const pageIndex = toInt(String(reply.PageIndex))
  return pageIndex < toInt(String(reply.PageCount)) ? pageIndex + 1 : undefined
}

/** The index of a page and the number of pages, as most messages have them. The first page has the index 1. */
export interface PagePlace {
  readonly pageIndex: number
  readonly pageCount: number
}

export const pageAfter = ({ pageIndex, pageCount }: PagePlace): number | undefined =>
  pageIndex < pageCount ? pageIndex + 1 : undefined

export const toPaging = <T>(items: T[], place: PagePlace): Paging<T> => new Paging(items, pageAfter(place))
