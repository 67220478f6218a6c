/** A message never changes: a rejected one is replaced. So a row has to be drawn again only for another object. */
export interface ChatRoomMessageModel {
  /** Of 64 bits. */
  readonly id: bigint
  /** Absent where the system speaks. */
  readonly sender?: ChatRoomUserModel
  /** There is one of these at most; a message of a kind that isn't shown has none. */
  readonly text?: TextContentModel
  readonly tips?: TipsContentModel
  readonly event?: EventContentModel
}

export interface ChatRoomUserModel {
  readonly userId: number
  readonly userName: string
  /** A path on the host of pictures, or an address. */
  readonly headerPic?: string
  /** The room's host. */
  readonly isCreator: boolean
}

export interface TextContentModel {
  readonly text: string
  /** The theme's own where it is absent. */
  readonly fontColor?: FontColor
  /** Shown in place of a text that was found unfit. */
  readonly rejectReason?: string
}

export enum FontColor {
  gold = 0,
  red = 1,
}

export interface TipsContentModel {
  readonly text: string
}

/** In HTML, which users can send too. */
export interface EventContentModel {
  readonly text: string
}
