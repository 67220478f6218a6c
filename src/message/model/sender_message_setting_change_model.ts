import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

/** What the user has done about a sender. Only what differs is there. */
export interface SenderMessageSettingChangeModel {
  /** Nothing for the replies to his comments: their page doesn't know its channel. */
  readonly channelId?: number
  readonly isStick?: boolean
  /** All his messages are gone. */
  readonly isCleared?: true
  /** The messages have been fetched, which marks them as read. */
  readonly isRead?: true
  /** No answer came: only the server knows whether anything has changed. */
  readonly isUnsure?: true
}

/** Tells the lists below a page what has changed there, once the server has taken it. */
export const ISenderMessageSettingChanges = serviceKey<EventSubject<SenderMessageSettingChangeModel>>(
  'message.ISenderMessageSettingChanges',
)
