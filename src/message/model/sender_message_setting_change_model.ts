import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

/** What the user has changed about a sender, once the server has taken it. Only what differs is there. */
export interface SenderMessageSettingChangeModel {
  readonly channelId: number
  readonly isStick?: boolean
  /** All his messages are gone. */
  readonly isCleared?: true
}

/** Tells the lists below the settings page, so that they need not load again. */
export const ISenderMessageSettingChanges = serviceKey<EventSubject<SenderMessageSettingChangeModel>>(
  'message.ISenderMessageSettingChanges',
)
