import { buildSettings } from '#/core/config/build_settings.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { joinUri, withQuery } from '#/framework/vq_http/uri.ts'

/** The addresses of the servers, as they were downloaded. */
export const serverHttpRequestUrl = new Map<HttpRequestUrlType, string>()

/** Whether every HTTPS request is sent as plain HTTP. Testers set this to see their own traffic. */
export let forceHttpRequest = false
export function setForceHttpRequest(isForced: boolean): void {
  forceHttpRequest = isForced
}

/** The base address of a host type. It may end in "/", so append paths with `getMarkUri` or `UrlExt.fillWith`. */
export function url(type: HttpRequestUrlType): string {
  return overriddenUrl(type) ?? serverHttpRequestUrl.get(type) ?? defaultUrl(type)
}

/** The absolute address of a path on a host type. The path may already have a query. */
export const getMarkUri = (type: HttpRequestUrlType, path = '', query: HttpFields = {}): string =>
  withQuery(joinUri(url(type), path), query)

export const UrlExt = {
  /** Completes an address that the server has sent without its host. */
  fillWith: (address: string, base: string): string =>
    /^https?:\/\//.test(address) ? address : `${base.replace(/\/$/, '')}/${address.replace(/^\//, '')}`,
}

export function applyHttpRequestScheme(uri: string): string {
  if (!forceHttpRequest || !/^https:/i.test(uri)) return uri
  const address = new URL(uri)
  address.protocol = 'http:'
  return address.href
}

/**
 * Whether the address belongs to our own servers, which may get the user's token. The token is valid for a month, so
 * this requires HTTPS. Plain HTTP is only accepted if the server has no HTTPS, or if a tester has switched it off.
 */
export function isOwnServer(address: string): boolean {
  if (!/^https?:/i.test(address) || !URL.canParse(address)) return false
  const target = new URL(address)
  const isSafe = target.protocol === 'https:' || forceHttpRequest
  if (isSafe && `.${target.hostname}`.endsWith(`.${buildSettings.appDomain}`)) return true
  return basesAbove(target).some(({ protocol }) => isSafe || protocol === target.protocol)
}

/**
 * The location in the app to which a whole address leads. Undefined if the address leads elsewhere. In a browser, the
 * local servers have the same origin as the app.
 */
export function locationInApp(address: string): string | undefined {
  if (!/^https?:/i.test(address) || !URL.canParse(address)) return undefined
  const target = new URL(address)
  if (target.origin !== globalThis.location?.origin || basesAbove(target).length > 0) return undefined
  return target.pathname + target.search + target.hash
}

/** The base addresses of those servers to which the address belongs. */
const basesAbove = ({ host, pathname }: URL): URL[] =>
  Object.values(HttpRequestUrlType)
    .map((type) => new URL(url(type)))
    .filter((base) => base.host === host && `${pathname}/`.startsWith(`${base.pathname}/`.replace('//', '/')))

function overriddenUrl(type: HttpRequestUrlType): string | undefined {
  const address = buildSettings.hostOverride.replace('{type}', type)
  const page = globalThis.location?.href
  if (!address || !URL.canParse(address, page)) return undefined
  const { href } = new URL(address, page)
  return type === HttpRequestUrlType.wss_liveroom ? href.replace(/^http/, 'ws') : href
}

function defaultUrl(type: HttpRequestUrlType): string {
  const [host, scheme = 'https'] = type.split('_').reverse()
  return `${scheme}://${host}.${buildSettings.appDomain}`
}
