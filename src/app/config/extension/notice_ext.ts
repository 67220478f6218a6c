import { optionalText } from '#/app/config/extension/json_value.ts'
import { type NoticeModel, NoticeType, UrlOpenType } from '#/core/contract/notice_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'

/** Gives nothing for a notice that isn't to be shown or belongs to no place of this app. Throws for a damaged one. */
export function toNoticeModel(json: Readonly<Record<string, unknown>>): NoticeModel | undefined {
  const type = NoticeType.of(json.Type)
  if (type === undefined || json.IsShow !== true) return undefined
  if (!Number.isInteger(json.LinkType)) throw new TypeError(`Not a kind of link: ${json.LinkType}`)
  const picUrl = optionalText(json.PicUrl)
  return {
    type,
    title: optionalText(json.Title),
    picUrl: picUrl && UrlExt.fillWith(picUrl, url(HttpRequestUrlType.pic)),
    link: optionalText(json.Link),
    linkType: UrlOpenType.of(json.LinkType),
  }
}
