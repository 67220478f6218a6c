/** What a match has to talk in. */
export interface MatchChatConfigModel {
  readonly notice?: string
  readonly rooms: readonly ChatRoomModel[]
  readonly quickReplyList: readonly string[]
}

/** The app's own room, or that of an author. */
export interface ChatRoomModel {
  readonly id: string
  readonly name: string
  readonly icon?: string
  /** Of the live video that its host shows. */
  readonly tag?: string
  /** The host, as a user and as an author: the two have numbers of their own. */
  readonly userId?: number
  readonly tagId?: number
  /** Changes in place, so that the room shows it whenever it is opened again. */
  isFollowedUser: boolean
  readonly hotCount?: number
  /** The host's latest record. */
  readonly warRecord?: string
  readonly isOfficial: boolean
  /** Where the room's information leads. */
  readonly route?: string
}
