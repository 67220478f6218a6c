import { serviceKey } from '#/framework/vq/object_container.ts'

/** The cookies for the app's own requests. They are kept until the app closes. */
export interface ICookieManager {
  /** The "cookie" header for the address. Empty if there is no cookie for it. */
  cookieHeaderFor(uri: string): string
  /** Keeps the cookies in a reply's "set-cookie" header. An invalid cookie is logged and left out. */
  saveFromReply(uri: string, setCookieHeader: string): void
  /** How often `deleteAllCookie` was called. */
  readonly deletions: number
  deleteAllCookie(): void
}
export const ICookieManager = serviceKey<ICookieManager>('core.ICookieManager')
