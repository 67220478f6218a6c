import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { HubTabModel } from '#/hub/main/hub_tab_model.ts'
import type { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'

/** The tabs of the hub and the hot matches above them. Neither waits for the other. */
export class HubMainBloc extends RxContentBloc<HubTabModel[]> {
  readonly hotMatchs = new ContentBloc(() => this.service.getHotMatchList())
  private readonly service: IHubRemoteService

  constructor(service: IHubRemoteService) {
    super()
    this.service = service
  }

  override dispose(): void {
    super.dispose()
    this.hotMatchs.dispose()
    this.service.dispose()
  }

  protected getContentData() {
    void this.hotMatchs.load()
    return this.service.getHubTabs()
  }
}
