/*
 * Gives a component the notices of one kind in the service's order, or an empty list while there
 * is no value.
 */
import { INoticeService, type NoticeModel, type NoticeType } from '#/core/contract/notice_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

export function useNotices(type: NoticeType): readonly NoticeModel[] {
  const notices = useSubject(useService(INoticeService).notices) ?? []
  return notices.filter((notice) => notice.type === type)
}
