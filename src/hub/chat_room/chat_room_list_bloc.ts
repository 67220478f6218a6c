import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { ChatRoomModel } from '#/hub/chat_room/chat_room_model.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import type { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'

export const keyOfRoom = ({ roomId, sportsType, scheduleId }: ChatRoomModel) =>
  [roomId, sportsType, scheduleId].join()

/** The chat rooms of all matches. */
export class ChatRoomListBloc extends RxPagingBloc<ChatRoomModel> {
  private readonly service: IHubRemoteService
  private readonly hub: HubMainBloc

  constructor(service: IHubRemoteService, hub: HubMainBloc) {
    super(keyOfRoom)
    this.service = service
    this.hub = hub
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected async getPagingData(pageIndex?: number) {
    const page = await this.service.getChatRooms(pageIndex)
    await this.hub.untilRowsMayShow()
    return page
  }
}
