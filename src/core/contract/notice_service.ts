import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Where a notice belongs. */
export enum NoticeType {
  prospectBanner = 8,
  prospectMain = 13,
  rechargeTips = 18,
  appleRechargeTips = 19,
  androidProspectNotice = 25,
  forumMain = 26,
  rechargeBanner = 31,
  guessMain = 36,
  planMain = 38,
}

export namespace NoticeType {
  export const of = enumLookup<NoticeType>(NoticeType)
}

export enum UrlOpenType {
  /** In the phone's browser. */
  outside = 1,
  /** In the app, as a location. */
  inside = 2,
}

export namespace UrlOpenType {
  export const of = enumLookup<UrlOpenType>(UrlOpenType)
}

export interface NoticeModel {
  readonly type: NoticeType
  readonly title?: string
  readonly picUrl?: string
  readonly link?: string
  /** Inside the app when absent. */
  readonly linkType?: UrlOpenType
}

/** Banners, tips and announcements. */
export interface INoticeService {
  readonly notices: ValueSubject<readonly NoticeModel[]>
}
export const INoticeService = serviceKey<INoticeService>('config.INoticeService')
