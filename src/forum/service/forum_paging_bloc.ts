import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/** A list with a service of its own: when it goes, nobody waits for what that still asks for. */
export abstract class ForumPagingBloc<T> extends RxPagingBloc<T> {
  protected readonly service: IForumRemoteService

  constructor(service: IForumRemoteService, keyOf: (item: T) => unknown) {
    super(keyOf)
    this.service = service
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }
}
