import type { EmptyState } from '#/framework/vq/empty_state.ts'
import { toInt } from '#/framework/vq/value_ext.ts'

/** One loaded page of a list. `K` is what the server counts its pages by. */
export class Paging<T, K = number> {
  /** As the server sent them; the loader puts the whole accumulated list here. */
  items: T[]
  /** Asked for to get the page after this one; absent on the last page. */
  readonly nextPageIndex?: K
  /** The same for the page before this one. Few lists have one: they start in the middle. */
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

/** All that a paged list view draws. */
export interface PagingViewInfo<T> {
  readonly emptyState: EmptyState<T[]>
  readonly itemList?: T[]
  readonly hasNext: boolean
}

/** The index behind a server's page, which it counts from 1; nothing behind the last. */
export function getNextPageIndex(reply: Readonly<Record<string, unknown>>): number | undefined {
  const pageIndex = toInt(String(reply.PageIndex))
  return pageIndex < toInt(String(reply.PageCount)) ? pageIndex + 1 : undefined
}

/** As most messages tell it, which count their pages from 1. */
export interface PagePlace {
  readonly pageIndex: number
  readonly pageCount: number
}

export const pageAfter = ({ pageIndex, pageCount }: PagePlace): number | undefined =>
  pageIndex < pageCount ? pageIndex + 1 : undefined

export const toPaging = <T>(items: T[], place: PagePlace): Paging<T> => new Paging(items, pageAfter(place))
