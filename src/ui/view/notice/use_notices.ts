import { INoticeService, type NoticeModel, type NoticeType } from '#/core/contract/notice_service.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

export function useNotices(type: NoticeType): readonly NoticeModel[] {
  const notices = useSubject(Ioc.getRequired(INoticeService).notices) ?? []
  return notices.filter((notice) => notice.type === type)
}
