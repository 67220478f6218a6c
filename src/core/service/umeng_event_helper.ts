import { IUmengService } from '#/core/contract/umeng_service.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { Ioc } from '#/framework/vq/object_container.ts'

type Attributes = Readonly<Record<string, unknown>>

export const UmengEventHelper = {
  addEvent: (type: UmengEventType, map?: Attributes): void => UmengEventHelper.addEventString(type, map),

  /** For events without a type. The analytics drop an event without attributes, so it gets its own id as one. */
  addEventString(eventId: string, map: Attributes = { [eventId]: '' }): void {
    Ioc.getRequired(IUmengService).addEvent(eventId, map)
  },
}
