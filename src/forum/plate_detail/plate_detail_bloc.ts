import type { PlateDetailInfoModel } from '#/forum/model/plate_detail_model.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/** The head of a board. It also names the boards before and after this one. */
export class PlateDetailBloc extends RxContentBloc<PlateDetailInfoModel> {
  readonly plateId: ValueSubject<number>
  private readonly service: IForumRemoteService

  constructor(plateId: number, service: IForumRemoteService) {
    super()
    this.plateId = new ValueSubject(plateId)
    this.service = service
  }

  /**
   * Goes to the next or the previous board, if there is one. Does nothing until the head has loaded, because only the
   * head knows these boards.
   */
  changePage(isNext: boolean): void {
    const info = this.content.value
    const plateId = isNext ? info?.nextPubId : info?.prePubId
    if (plateId === undefined) return
    this.plateId.next(plateId)
    void this.load()
    this.content.next(undefined)
  }

  override dispose(): void {
    super.dispose()
    this.plateId.close()
    this.service.dispose()
  }

  protected getContentData() {
    return this.service.getPlateDetailInfo(this.plateId.value!)
  }
}
