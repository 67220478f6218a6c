import type { SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'
import type { LiveItem } from '#/match_detail/media/live_item.ts'
import type { MatchDetailVideoType } from '#/match_detail/type/match_detail_video_type.ts'

/** A chat room, a live video, or both of somebody who has both. */
export interface LiveChatChoice {
  readonly roomId?: string
  readonly tag?: string
}

/** What the chat and the media box know of the match page they are on, in either sport. */
export interface IMatchDetailHeaderBloc {
  /** Nothing before it has come. */
  readonly matchChatConfig: ValueSubject<MatchChatConfigModel>
  readonly selectedChatRoomId: ValueSubject<string>
  readonly isChatRoomListShow: ValueSubject<boolean>
  setIsChatRoomListShow(isShown: boolean): void
  setSelectedLiveChat(choice: LiveChatChoice): void

  readonly liveItems: ValueSubject<readonly LiveItem[]>
  readonly selectedLiveTag: ValueSubject<string>
  /** What is shown now: what the user has chosen, as far as the match has it. */
  readonly shownVideoType: SeededSubject<MatchDetailVideoType | undefined>
  setVideoType(type: MatchDetailVideoType | undefined): void
  /** The video stays in sight while the page scrolls. */
  readonly isLockLive: SeededSubject<boolean>
  setIsLockLive(isLocked: boolean): void
}
