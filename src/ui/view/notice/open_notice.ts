/*
 * Opens a notice's link: `outside` goes to `openExternal`, another or no type to `navigatePath`.
 * Without a link nothing happens.
 */
import { type NoticeModel, UrlOpenType } from '#/core/contract/notice_service.ts'
import { openExternal } from '#/platform/external_links.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

export function openNotice({ link, linkType }: NoticeModel): void {
  if (!link) return
  if (linkType === UrlOpenType.outside) void openExternal(link)
  else void PageRouterHelper.navigatePath(link)
}
