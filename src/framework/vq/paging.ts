import type { EmptyState } from '#/framework/vq/empty_state.ts'

/** One loaded page of a list. `K` is what the server counts its pages by. */
export class Paging<T, K = number> {
  /** As the server sent them; the loader puts the whole accumulated list here. */
  items: T[]
  /** Asked for to get the page after this one; absent on the last page. */
  readonly nextPageIndex?: K

  constructor(items: T[], nextPageIndex?: K) {
    this.items = items
    this.nextPageIndex = nextPageIndex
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
