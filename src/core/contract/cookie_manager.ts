import { serviceKey } from '#/framework/vq/object_container.ts'

/** The cookies of the app's own requests. They last for the process. */
export interface ICookieManager {
  /** The "cookie" header for the address; empty when no cookie applies. */
  cookieHeaderFor(uri: string): string
  /** Takes the reply's "set-cookie" values; one that is no cookie is logged and left out. */
  saveFromReply(uri: string, setCookieHeader: string): void
  /** Grows with every `deleteAllCookie`. */
  readonly deletions: number
  deleteAllCookie(): void
}
export const ICookieManager = serviceKey<ICookieManager>('core.ICookieManager')
