import { type NoticeModel, NoticeType, UrlOpenType } from '#/core/contract/notice_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { filledText, integer } from '#/core/json/read_json.ts'

/**
 * Returns undefined for a notice that isn't to be shown, or whose place this app doesn't have. Throws if the notice is
 * damaged.
 */
export function toNoticeModel(json: Readonly<Record<string, unknown>>): NoticeModel | undefined {
  const type = NoticeType.of(json.Type)
  if (type === undefined || json.IsShow !== true) return undefined
  const picUrl = filledText(json.PicUrl)
  return {
    type,
    title: filledText(json.Title),
    picUrl: picUrl && UrlExt.fillWith(picUrl, url(HttpRequestUrlType.pic)),
    link: filledText(json.Link),
    linkType: UrlOpenType.of(integer(json.LinkType)),
  }
}
