/**
 * A message in a chat room. It never changes: a rejected message is replaced by a new object. So a row is drawn again
 * only for another object.
 */
export interface ChatRoomMessageModel {
  /** A number of 64 bits. */
  readonly id: bigint
  /** Undefined if the message comes from the system. */
  readonly sender?: ChatRoomUserModel
  /** A message has at most one of these three contents. A kind of message that the app doesn't show has none. */
  readonly text?: TextContentModel
  readonly tips?: TipsContentModel
  readonly event?: EventContentModel
}

export interface ChatRoomUserModel {
  readonly userId: number
  readonly userName: string
  /** A path on the picture server, or a whole address. */
  readonly headerPic?: string
  /** Whether the user is the room's host. */
  readonly isCreator: boolean
}

export interface TextContentModel {
  readonly text: string
  /** Without a colour, the text has that of the theme. */
  readonly fontColor?: FontColor
  /** Why the text was rejected. The app shows this reason in place of the text. */
  readonly rejectReason?: string
}

export enum FontColor {
  gold = 0,
  red = 1,
}

export interface TipsContentModel {
  readonly text: string
}

/** The text is HTML. Users can send it too, so it may be hostile. */
export interface EventContentModel {
  readonly text: string
}
