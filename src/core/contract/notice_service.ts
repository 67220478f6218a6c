import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** The place where a notice is shown. */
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
  /** The link opens in the phone's browser. */
  outside = 1,
  /** The link is a location in the app. */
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
  /** If it is absent, the link opens inside the app. */
  readonly linkType?: UrlOpenType
}

/** The banners, hints and announcements that the servers send. */
export interface INoticeService {
  readonly notices: ValueSubject<readonly NoticeModel[]>
}
export const INoticeService = serviceKey<INoticeService>('config.INoticeService')
