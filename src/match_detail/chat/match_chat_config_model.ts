/** The chat rooms of a match, with their notice and the texts for quick replies. */
export interface MatchChatConfigModel {
  readonly notice?: string
  readonly rooms: readonly ChatRoomModel[]
  readonly quickReplyList: readonly string[]
}

/** A chat room: the official one of the app, or that of an author. */
export interface ChatRoomModel {
  readonly id: string
  readonly name: string
  readonly icon?: string
  /** The tag of the live video that the host shows. */
  readonly tag?: string
  /** The host's number as a user. `tagId` is a different number: the host's as an author. */
  readonly userId?: number
  readonly tagId?: number
  /** Whether the user follows the host, as an author. */
  readonly isFollowedUser: boolean
  readonly hotCount?: number
  /** The host's recent record as an author. */
  readonly warRecord?: string
  readonly isOfficial: boolean
  /** The page that opens with a tap on the room's host. */
  readonly route?: string
}
