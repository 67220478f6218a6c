/*
 * Starts loading the notices as soon as the service is constructed and publishes the list on a
 * subject. The subject begins without a value, and the constructor doesn't wait for the answer.
 */
import type { IConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import type { INoticeService, NoticeModel } from '#/core/contract/notice_service.ts'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

export class NoticeService implements INoticeService {
  readonly notices = new ValueSubject<readonly NoticeModel[]>()

  constructor(remoteService: IConfigRemoteService) {
    void loadUntilKnown(
      () => remoteService.getNoticeList(),
      (notices) => this.notices.next(notices),
    )
  }
}
