import { isOwnServer } from '#/core/http/server_url.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'

/**
 * If the address is the web page of an author, opens the app's own page about this author. Returns whether it has done
 * so.
 */
export function openAuthorPage(url: string): boolean {
  if (!isOwnServer(url)) return false
  const authorTagId = toIntOrNull(/\/author\/(\d+)\.html?$/.exec(new URL(url).pathname)?.[1])
  if (authorTagId === undefined) return false
  void router.navigate(new ProspectAuthorHome({ authorTagId, isFromChatRoom: false }))
  return true
}
