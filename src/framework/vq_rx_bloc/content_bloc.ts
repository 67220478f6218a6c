import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/** The bloc of a view that only shows the data of one request. */
export class ContentBloc<T> extends RxContentBloc<T> {
  protected readonly getContentData: () => Loaded<T>

  constructor(getContentData: () => Loaded<T>) {
    super()
    this.getContentData = getContentData
  }
}
