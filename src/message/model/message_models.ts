import { type JsonMembers, readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { fields, filledText, flag, integer, list, optional, type Read, text } from '#/core/json/read_json.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'

/** Only the number is a yes. */
const isOne: Read<boolean> = (json) => json === 1

const readableTime: Read<Date | undefined> = (json) =>
  TextWormDateDecoder.decodeOrNull(optional(text)(json) ?? '')

const sender = {
  channelId: ['channelid', integer],
  senderId: ['senderID', integer],
  isOfficial: ['ifOfficial', isOne],
  /** The sender is an author. */
  isWriter: ['ifWriter', isOne],
  isTop: ['ifTop', isOne],
  /** He can't be deleted. */
  isKeep: ['ifKeep', flag],
  notRead: integer,
  /** The beginning of his latest message. */
  sendContent: filledText,
  sendTime: readableTime,
  senderName: text,
  senderHeaderPic: text,
} as const satisfies JsonMembers

/** Somebody who writes to the user, in the list of the message centre. */
export type MessageSenderModel = Readonly<ValuesOf<typeof sender>>

export interface MessageSenderListModel {
  readonly channelList: readonly MessageSenderModel[]
  /** The unread messages of all senders. */
  readonly totalNotread: number
}

export function toMessageSenderList(json: unknown): MessageSenderListModel {
  const { channelList, totalNotread } = fields(json)
  return {
    channelList: list(channelList).map((it) => readMembers(sender, it)),
    totalNotread: integer(totalNotread),
  }
}

const message = {
  messageId: ['messageID', integer],
  title: text,
  content: text,
  sendTime: readableTime,
  imagePath: filledText,
  route: filledText,
  /** The author of an article that the message is about. */
  senderId: ['senderID', optional(integer)],
  senderName: filledText,
  senderHeaderPic: filledText,
} as const satisfies JsonMembers

export interface MessageModel extends Readonly<ValuesOf<typeof message>> {
  /** Opened outside of the app, in place of the route. */
  readonly outerUrl?: string
}

export interface MessageListModel {
  readonly senderName: string
  readonly messageList: readonly MessageModel[]
}

export function toMessageList(json: unknown): MessageListModel {
  const { senderName, messgeList } = fields(json)
  return {
    senderName: text(senderName),
    messageList: list(messgeList).map((it) => ({ ...readMembers(message, it), outerUrl: outerUrlOf(it) })),
  }
}

const senderDetail = {
  isOfficial: ['ifOfficial', isOne],
  senderName: text,
  senderHeaderPic: text,
  profile: filledText,
  /** The user may keep him on top. */
  isShowTopButton: ['ifShowTopBtn', isOne],
  isTop: ['ifTop', isOne],
  /** He sends no more messages. */
  isLone: ['ifLone', isOne],
  route: filledText,
} as const satisfies JsonMembers

/** A sender and what the user has set for him. */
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
