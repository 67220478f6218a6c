import type { ICookieManager } from '#/core/contract/cookie_manager.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import type { ILogger } from '#/framework/vq/logger.ts'

interface Cookie {
  readonly name: string
  readonly value: string
  readonly domain: string
  /** If this is false, the cookie also goes to the subdomains of its domain. */
  readonly isHostOnly: boolean
  readonly path: string
  readonly isSecure: boolean
  readonly hasExpired: (time: ITimeService) => boolean
}

const isBelow = (host: string, domain: string) => host.endsWith(`.${domain}`)

/**
 * Keeps and sends cookies by the rules of RFC 6265, but without a list of public suffixes. That list is larger than the
 * rest of the first screen's code, and the app only talks to a few servers.
 */
export class CookieManager implements ICookieManager {
  deletions = 0
  private readonly cookies = new Map<string, Cookie>()
  private readonly logger: ILogger
  private readonly time: ITimeService

  constructor(logger: ILogger, time: ITimeService) {
    this.logger = logger
    this.time = time
  }

  cookieHeaderFor(uri: string): string {
    const { protocol, hostname, pathname } = new URL(uri)
    return [...this.cookies.values()]
      .filter(
        ({ domain, isHostOnly, path, isSecure, hasExpired }) =>
          (hostname === domain || (!isHostOnly && isBelow(hostname, domain))) &&
          `${pathname}/`.startsWith(path.endsWith('/') ? path : `${path}/`) &&
          (!isSecure || protocol === 'https:') &&
          !hasExpired(this.time),
      )
      .sort((a, b) => b.path.length - a.path.length)
      .map(({ name, value }) => `${name}=${value}`)
      .join('; ')
  }

  saveFromReply(uri: string, setCookieHeader: string): void {
    // Several cookies are separated by commas. But there may also be a comma inside a date.
    for (const text of setCookieHeader.split(/,(?=\s*[^;,=\s]+=)/)) {
      const cookie = parseCookie(text, new URL(uri))
      if (cookie) this.cookies.set([cookie.domain, cookie.path, cookie.name].join(';'), cookie)
      else this.logger.e(`The server at ${new URL(uri).host} sent a cookie that can't be kept`)
    }
  }

  deleteAllCookie(): void {
    this.deletions++
    this.cookies.clear()
  }
}

function parseCookie(text: string, { hostname, pathname }: URL): Cookie | undefined {
  const [pair = '', ...attributes] = text.split(';')
  const [, name, value] = /^\s*([^=\s]+)\s*=\s*(.*?)\s*$/.exec(pair) ?? []
  if (name === undefined || value === undefined) return undefined
  const attribute = new Map(
    attributes.map((it) => {
      const [key = '', ...rest] = it.split('=')
      return [key.trim().toLowerCase(), rest.join('=').trim()]
    }),
  )
  const domain = attribute.get('domain')?.replace(/^\./, '').toLowerCase()
  if (domain && domain !== hostname && !(isBelow(hostname, domain) && domain.includes('.'))) return undefined
  const path = attribute.get('path')
  return {
    name,
    value,
    domain: domain || hostname,
    isHostOnly: !domain,
    path: path?.startsWith('/') ? path : pathname.replace(/\/[^/]*$/, '') || '/',
    isSecure: attribute.has('secure'),
    hasExpired: expiryOf(attribute),
  }
}

/**
 * A date is judged by the servers' clock, since the phone's clock may be wrong. An age is measured by the phone's clock:
 * the servers' time is corrected with each reply, also with the one that brought the cookie.
 */
function expiryOf(attribute: ReadonlyMap<string, string>): Cookie['hasExpired'] {
  const maxAge = attribute.get('max-age')
  if (maxAge && /^-?\d+$/.test(maxAge)) {
    const end = Date.now() + 1000 * Number(maxAge)
    return () => Date.now() >= end
  }
  // Not a number if there is no date. Such a cookie lasts until the app closes.
  const expires = Date.parse(attribute.get('expires') ?? '')
  return (time) => time.now().getTime() >= expires
}
