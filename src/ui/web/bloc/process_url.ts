import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { url as baseUrl, UrlExt } from '#/core/http/server_url.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/** Completes the address, and adds those parameters that it doesn't have yet. Nothing else in it changes. */
export function processUrl(url: string, parameters: HttpFields): string {
  const address = UrlExt.fillWith(url, baseUrl(HttpRequestUrlType.api))
  const [, start = '', fragment = ''] = /^([^#]*)(.*)$/s.exec(address) ?? []
  const known = new URLSearchParams(/\?.*/s.exec(start)?.[0])
  const missing = Object.entries(parameters).filter(([name]) => !known.has(name))
  return withQuery(start, Object.fromEntries(missing)) + fragment
}
