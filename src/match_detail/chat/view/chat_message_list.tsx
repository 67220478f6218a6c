/*
 * Shows a chat room's messages, or an empty state in their place. The state comes from the bloc
 * through a throttled subject and useRecovery; once it is HasContent, its value goes to Messages.
 * There useMountedMessages picks the rows that are in the document, and each row gets callbacks to
 * report it or to open the host's page. A parent can scroll through the ref, but only while
 * Messages is mounted.
 */
import { type Ref, useCallback, useEffect, useImperativeHandle } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { EmptyFailure, HasContent } from '#/framework/vq/empty_state.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { ChatRoomMessageModel } from '#/match_detail/chat/chat_room_message_model.ts'
import type { MatchChatBloc } from '#/match_detail/chat/match_chat_bloc.ts'
import type { ChatRoomModel } from '#/match_detail/chat/match_chat_config_model.ts'
import { MessageRow } from '#/match_detail/chat/view/message_row.tsx'
import { useMountedMessages } from '#/match_detail/chat/view/use_mounted_messages.ts'
import { useThrottledSubject } from '#/match_detail/chat/view/use_throttled_subject.ts'
import { Report } from '#/pages/member.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './chat_message_list.module.css'

/** The number for a chat message among the things that can be reported. */
const chatMessageKind = 7
/**
 * The list is drawn at most once in this time. Each new message moves all others on the screen, and nobody reads
 * faster.
 */
const pauseMs = 200

export interface MessageListHandle {
  scrollToLast(): void
}

interface Props {
  bloc: MatchChatBloc
  /**
   * While this is undefined the messages are shown all the same, but no sender's name opens a
   * page.
   */
  room: ChatRoomModel | undefined
  ref: Ref<MessageListHandle>
}

/** Enters the room and shows its messages, or the reason why there are none. */
export function ChatMessageList({ bloc, room, ref }: Props) {
  const showMessage = useLoadPrompt()
  const state = useThrottledSubject(bloc.contentEmptyState, pauseMs)
  // This load gets a prompt that does nothing, whereas `load` below hands showMessage to the bloc.
  const { shown, retry } = useRecovery(state, () => bloc.load(() => {}))
  const load = () => retry(() => bloc.load(showMessage))
  useFirstLoad(bloc.contentProgress, load)
  // `void` keeps React from taking the returned value for a cleanup function. A new bloc or a new
  // showMessage connects again, so showMessage has to stay the same function between draws.
  useEffect(() => void bloc.connectToRoom(showMessage), [bloc, showMessage])

  if (!(shown instanceof HasContent))
    return (
      <div className={styles.absent}>
        <EmptyLayout state={shown} onRetry={shown instanceof EmptyFailure ? load : undefined} />
      </div>
    )
  return <Messages messages={shown.value} room={room} ref={ref} />
}

interface MessagesProps extends Pick<Props, 'room' | 'ref'> {
  messages: readonly ChatRoomMessageModel[]
}

function Messages({ messages, room, ref }: MessagesProps) {
  const { scroller, mounted, onScroll, scrollToLast } = useMountedMessages(messages)
  // Without a list of dependencies the handle is renewed on each draw, so the parent calls the
  // current scrollToLast.
  useImperativeHandle(ref, () => ({ scrollToLast }))
  const router = useRouter()
  const userId = useUserLoginStatus().currentUser?.userId

  const report = useCallback(
    (id: bigint) => void router.navigate(new Report({ kind: chatMessageKind, id })),
    [router],
  )
  // For a host with tagId 812 and userId 7, the messages of sender 7 open the page of 812. In an
  // official room, or without a tagId, this is undefined and no row gets onSender.
  const hostTag = room?.isOfficial ? undefined : room?.tagId
  const openHost = useCallback(() => {
    if (hostTag !== undefined)
      void router.navigate(new ProspectAuthorHome({ authorTagId: hostTag, isFromChatRoom: true }))
  }, [router, hostTag])

  // A guest has no userId and some messages have no sender. Without the check for undefined, those
  // two would be equal and the message would count as the guest's own.
  return (
    <div ref={scroller} className={styles.scroller} onScroll={onScroll}>
      <div className={styles.messages}>
        {mounted.map((message) => (
          <MessageRow
            key={`${message.id}`}
            message={message}
            isOwn={userId !== undefined && message.sender?.userId === userId}
            onReport={report}
            onSender={hostTag !== undefined && message.sender?.userId === room?.userId ? openHost : undefined}
          />
        ))}
      </div>
    </div>
  )
}
