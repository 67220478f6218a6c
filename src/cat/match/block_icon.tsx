/*
 * Draws a block's picture as a square, with its path completed by the address of the picture
 * server.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'

/** The picture of a briefing's block. */
export function BlockIcon({ path, size }: { path?: string; size: number }) {
  // A block without a picture takes up no room, unlike a team without a badge, whose place stays
  // empty.
  if (!path) return null
  const address = UrlExt.fillWith(path, url(HttpRequestUrlType.pic))
  // The key makes React replace the element when the address changes, so the previous picture
  // doesn't stay until the new one has loaded.
  return <img key={address} src={address} alt="" width={size} height={size} />
}
