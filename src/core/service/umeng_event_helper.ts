import { IUmengService } from '#/core/contract/umeng_service.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { Ioc } from '#/framework/vq/object_container.ts'

type Attributes = Readonly<Record<string, unknown>>

export const UmengEventHelper = {
  addEvent: (type: UmengEventType, map?: Attributes): void => UmengEventHelper.addEventString(type, map),

  /**
   * For events that have no `UmengEventType`. The analytics drop events without attributes, so by default the event's
   * id is one.
   */
  addEventString(eventId: string, map: Attributes = { [eventId]: '' }): void {
    Ioc.getRequired(IUmengService).addEvent(eventId, map)
  },
}
