import type { Paging } from '#/framework/vq/paging.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/** The bloc of a list that only shows the data of one request, page by page. */
export class PagingBloc<T> extends RxPagingBloc<T> {
  protected readonly getPagingData: (pageIndex?: number) => Loaded<Paging<T>>

  constructor(keyOf: (item: T) => unknown, getPagingData: (pageIndex?: number) => Loaded<Paging<T>>) {
    super(keyOf)
    this.getPagingData = getPagingData
  }
}
