import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

/*
 * Blocs with a service of their own: when a view goes, nobody waits for what that still asks for.
 */

export abstract class ProspectContentBloc<T> extends RxContentBloc<T> {
  protected readonly service: IProspectRemoteService

  constructor(service: IProspectRemoteService) {
    super()
    this.service = service
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }
}

export abstract class ProspectPagingBloc<T> extends RxPagingBloc<T> {
  protected readonly service: IProspectRemoteService

  constructor(service: IProspectRemoteService, keyOf: (item: T) => unknown) {
    super(keyOf)
    this.service = service
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }
}
