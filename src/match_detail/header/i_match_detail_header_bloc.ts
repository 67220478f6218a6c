import type { ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'

/** A chat room, a live video, or both of somebody who has both. */
export interface LiveChatChoice {
  readonly roomId?: string
  readonly tag?: string
}

/** What a chat room knows of the match page it is on, in either sport. */
export interface IMatchDetailHeaderBloc {
  /** Nothing before it has come. */
  readonly matchChatConfig: ValueSubject<MatchChatConfigModel | undefined>
  readonly selectedChatRoomId: ValueSubject<string>
  readonly isChatRoomListShow: ValueSubject<boolean>
  /** The list has opened by itself, and soon closes again. */
  readonly isChatRoomListPassing: boolean
  setIsChatRoomListShow(isShown: boolean): void
  setSelectedLiveChat(choice: LiveChatChoice): void
  /** What the user has typed and not sent. It goes with him into another room. */
  unsentText: string
}
