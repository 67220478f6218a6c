import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

/** A change that the user has made to a sender's messages or settings. It only has the members that have changed. */
export interface SenderMessageSettingChangeModel {
  /** Undefined for the replies to the user's comments, whose page doesn't know its channel. */
  readonly channelId?: number
  readonly isStick?: boolean
  /** All messages of the sender have been deleted. */
  readonly isCleared?: true
  /** The messages have been loaded, which marks them as read on the server. */
  readonly isRead?: true
  /** No answer came, so the app doesn't know whether the server has made the change. */
  readonly isUnsure?: true
}

/** Tells the pages below the current one what has changed, once the server has accepted it. */
export const ISenderMessageSettingChanges = serviceKey<EventSubject<SenderMessageSettingChangeModel>>(
  'message.ISenderMessageSettingChanges',
)
