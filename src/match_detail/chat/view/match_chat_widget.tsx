/*
 * Lays out an open chat room and connects its parts. The configuration of the match page lists the
 * rooms; an effect hands the entry of this room to the bloc, and the parts are drawn from the
 * bloc's chatRoom. The input reports typing and sending back to this widget, which then scrolls
 * the list through its ref.
 */
import { useEffect, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import type { MatchChatBloc } from '#/match_detail/chat/match_chat_bloc.ts'
import { ChatInput } from '#/match_detail/chat/view/chat_input.tsx'
import { ChatMessageList, type MessageListHandle } from '#/match_detail/chat/view/chat_message_list.tsx'
import { ChatNotice } from '#/match_detail/chat/view/chat_notice.tsx'
import { CheerButton } from '#/match_detail/chat/view/cheer_button.tsx'
import { RoomInfo } from '#/match_detail/chat/view/room_info.tsx'
import { RoomSelection } from '#/match_detail/chat/view/room_selection.tsx'
import { matchChatTexts } from '#/match_detail/intl/match_chat_texts.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { keepKeyboard } from '#/match_detail/view/keep_keyboard.ts'
import { ProspectChatRoomArticleFloating } from '#/pages/prospect.ts'
import styles from './match_chat_widget.module.css'

/**
 * Taking the focus from the field closes the on-screen keyboard.
 */
const closeKeyboard = () => (document.activeElement as HTMLElement | null)?.blur()

/** An open chat room: its messages, the field to write in, and who has just entered. */
export function MatchChatWidget({ bloc }: { bloc: MatchChatBloc }) {
  const { bloc: header } = useMatchPage()
  const config = useSubject(header.matchChatConfig)
  const list = useRef<MessageListHandle>(null)
  const [isTyping, setIsTyping] = useState(false)

  // Runs for each new configuration, so a changed entry, such as one with another isFollowedUser,
  // reaches the bloc too. If the room isn't listed, the bloc keeps what it has.
  useEffect(() => {
    const room = config?.rooms.find(({ id }) => id === bloc.channels)
    if (room) bloc.setChatRoom(room)
  }, [bloc, config])
  const room = useSubject(bloc.chatRoom)
  // Does nothing while the list shows an empty state, as the ref is null then.
  const scrollToLast = () => list.current?.scrollToLast()

  // `|| undefined` removes the attribute; a plain false would be written as data-typing="false"
  // and still match a selector for the attribute. The click is caught in the capture phase, so it
  // arrives even when a child such as the close button of RoomInfo stops it.
  return (
    <div className={styles.chat} data-typing={isTyping || undefined} onMouseDown={keepKeyboard}>
      <div className={styles.room} onClickCapture={closeKeyboard} onTouchMove={closeKeyboard}>
        {config?.notice && <ChatNotice text={config.notice} />}
        <ChatMessageList ref={list} bloc={bloc} room={room} />
        {room && !room.isOfficial && <RoomInfo bloc={bloc} room={room} />}
        {room?.userId !== undefined && (
          <div className={styles.articles}>
            <EmbeddedPage
              key={room.userId}
              page={new ProspectChatRoomArticleFloating({ userId: room.userId })}
            />
          </div>
        )}
        <JoinBanner bloc={bloc} />
      </div>
      <div className={styles.cheers}>
        <CheerButton bloc={bloc} />
      </div>
      <ChatInput
        bloc={bloc}
        room={room}
        quickReplies={config?.quickReplyList ?? []}
        isTyping={isTyping}
        onTyping={(isTyping) => {
          setIsTyping(isTyping)
          // Only the start of typing moves the list; when it ends, the reader's position stays.
          if (!isTyping) return
          scrollToLast()
          // With the keyboard open, the list of rooms would leave no space for the messages.
          if (header.isChatRoomListShow.value) header.setIsChatRoomListShow(false)
        }}
        onSent={scrollToLast}
      />
      <RoomSelection />
    </div>
  )
}

function JoinBanner({ bloc }: { bloc: MatchChatBloc }) {
  const texts = useTexts(matchChatTexts)
  // The key gives each other user a new element instead of new text in the old one, so an
  // animation in the stylesheet starts again.
  const user = useSubject(bloc.userEnter)
  return (
    user && (
      <p key={user.userId} className={styles.joined}>
        <span className={styles.joinedName}>{user.userName}</span> {texts.maDeChatRoomUserEnterTips}
      </p>
    )
  )
}
