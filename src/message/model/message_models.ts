import { type JsonMembers, readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import {
  fields,
  filledText,
  flag,
  integer,
  listOf,
  optional,
  type Read,
  text,
} from '#/core/json/read_json.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'

/** Only the number 1 means "yes". Any other value means "no". */
const isOne: Read<boolean> = (json) => json === 1

const readableTime: Read<Date | undefined> = (json) =>
  TextWormDateDecoder.decodeOrNull(optional(text)(json) ?? '')

const sender = {
  channelId: ['channelid', integer],
  senderId: ['senderID', integer],
  isOfficial: ['ifOfficial', isOne],
  /** Whether the sender is an author. */
  isWriter: ['ifWriter', isOne],
  isTop: ['ifTop', isOne],
  /** Whether the user can't delete the sender. */
  isKeep: ['ifKeep', flag],
  notRead: integer,
  /** The beginning of the sender's latest message. */
  sendContent: filledText,
  sendTime: readableTime,
  senderName: text,
  senderHeaderPic: filledText,
} as const satisfies JsonMembers

/** A sender of messages, as the list in the message centre shows them. */
export type MessageSenderModel = Readonly<ValuesOf<typeof sender>>

export interface MessageSenderListModel {
  readonly channelList: readonly MessageSenderModel[]
  /** The number of unread messages from all senders together. */
  readonly totalNotread: number
}

export function toMessageSenderList(json: unknown): MessageSenderListModel {
  const { channelList, totalNotread } = fields(json)
  return {
    channelList: listOf((it) => readMembers(sender, it))(channelList),
    totalNotread: integer(totalNotread),
  }
}

const message = {
  messageId: ['messageID', integer],
  title: filledText,
  content: filledText,
  sendTime: readableTime,
  imagePath: filledText,
  route: filledText,
  /**
   * If the message is about an article: the id of its author. The next two members are the author's name and picture.
   */
  senderId: ['senderID', optional(integer)],
  senderName: filledText,
  senderHeaderPic: filledText,
} as const satisfies JsonMembers

export interface MessageModel extends Readonly<ValuesOf<typeof message>> {
  /** An address that opens outside the app. It comes before the route. */
  readonly outerUrl?: string
}

export interface MessageListModel {
  readonly senderName?: string
  readonly messageList: readonly MessageModel[]
}

export function toMessageList(json: unknown): MessageListModel {
  const { senderName, messgeList } = fields(json)
  return {
    senderName: filledText(senderName),
    messageList: listOf((it) => ({ ...readMembers(message, it), outerUrl: outerUrlOf(it) }))(messgeList),
  }
}

const senderDetail = {
  isOfficial: ['ifOfficial', isOne],
  senderName: text,
  senderHeaderPic: filledText,
  profile: filledText,
  /** Whether the user may keep this sender at the top of the list. */
  isShowTopButton: ['ifShowTopBtn', isOne],
  isTop: ['ifTop', isOne],
  /** Whether the user has muted this sender, who then sends no more messages. */
  isLone: ['ifLone', isOne],
  route: filledText,
} as const satisfies JsonMembers

/** A sender, with the user's settings for their messages. */
export interface SenderDetailModel extends Readonly<ValuesOf<typeof senderDetail>> {
  readonly outerUrl?: string
}

export const toSenderDetail = (json: unknown): SenderDetailModel => ({
  ...readMembers(senderDetail, json),
  outerUrl: outerUrlOf(json),
})

function outerUrlOf(json: unknown): string | undefined {
  const { jumpType, jumpParam } = fields(json)
  return jumpType === 'url_outer' ? filledText(jumpParam) : undefined
}
