import { serviceKey } from '#/framework/vq/object_container.ts'

/** The analytics. Report events with `UmengEventHelper`. */
export interface IUmengService {
  /** Nobody waits for it, and nobody hears of a failure. */
  addEvent(eventId: string, attributes: Readonly<Record<string, unknown>>): void
}
export const IUmengService = serviceKey<IUmengService>('core.IUmengService')
