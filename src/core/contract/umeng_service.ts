import { serviceKey } from '#/framework/vq/object_container.ts'

/** The analytics. Report events with `UmengEventHelper`. */
export interface IUmengService {
  /** Reports an event in the background. The caller isn't told of failures. */
  addEvent(eventId: string, attributes: Readonly<Record<string, unknown>>): void
}
export const IUmengService = serviceKey<IUmengService>('core.IUmengService')
