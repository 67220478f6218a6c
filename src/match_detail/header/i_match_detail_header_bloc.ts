import type { ValueSubject } from '#/framework/vq/subject.ts'
import type { OutgoingText } from '#/match_detail/chat/match_chat_bloc.ts'
import type { MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'

/** The user's choice of a chat room, a live video, or both if they have the same host. */
export interface LiveChatChoice {
  readonly roomId?: string
  readonly tag?: string
}

/** What a chat room can ask of its match page, in either sport. */
export interface IMatchDetailHeaderBloc {
  /** Undefined until it has loaded. */
  readonly matchChatConfig: ValueSubject<MatchChatConfigModel | undefined>
  readonly selectedChatRoomId: ValueSubject<string>
  readonly isChatRoomListShow: ValueSubject<boolean>
  /** Whether the list opened by itself and will soon close again. */
  readonly isChatRoomListPassing: boolean
  setIsChatRoomListShow(isShown: boolean): void
  setSelectedLiveChat(choice: LiveChatChoice): void
  /** The text that the user has typed but not sent. It stays when the user changes the room. */
  unsentText: string
  /** By room, the last text that was sent there, unless it has arrived or was refused. */
  readonly outgoingTexts: Map<string, OutgoingText>
}
