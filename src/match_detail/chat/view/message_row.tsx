/*
 * Draws one message according to the content it carries. Tips come before an event and an event
 * before a text; a message with none of them leaves no row. Texts of other users are wrapped in
 * SentMessage, which adds the picture, the name and the menu to report; own texts and those
 * without a sender stay bare.
 */
import { memo, type ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import {
  type ChatRoomMessageModel,
  type ChatRoomUserModel,
  FontColor,
  type TextContentModel,
} from '#/match_detail/chat/chat_room_message_model.ts'
import { matchChatTexts } from '#/match_detail/intl/match_chat_texts.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { MessageActionMenu } from '#/ui/view_kit/popup/message_action_menu.tsx'
import styles from './message_row.module.css'

interface Props {
  message: ChatRoomMessageModel
  /** Whether the user wrote the message. */
  isOwn: boolean
  /**
   * This and onSender must stay the same functions between draws, or memo would draw every row
   * again.
   */
  onReport: (id: bigint) => void
  /** Opens the page of the sender. */
  onSender?: () => void
}

/** A chat message. It is memoized, since a busy room gets many messages a second: only new ones are drawn. */
export const MessageRow = memo(function MessageRow({ message, isOwn, onReport, onSender }: Props) {
  const { id, sender, tips, text, event } = message
  if (tips) return <p className={styles.tips}>{tips.text}</p>
  if (event)
    return (
      <div className={styles.event}>
        <HtmlView html={event.text} writtenBy="user" />
      </div>
    )
  if (!text) return null

  // A missing sender is checked first, so such a text never looks like a bubble, whatever isOwn
  // says.
  const look = !sender ? styles.words : isOwn ? styles.ownBubble : styles.bubble
  // A reason for rejection takes the place of the text; an empty reason counts as none.
  const words = (
    <p className={look} data-colour={colourOf(text)}>
      {text.rejectReason || text.text}
    </p>
  )
  if (!sender || isOwn) return words
  return (
    <SentMessage sender={sender} onSender={onSender} onReport={() => onReport(id)}>
      {words}
    </SentMessage>
  )
})

function colourOf({ fontColor, rejectReason }: TextContentModel) {
  // Rejection wins over the colour that the message asks for.
  if (rejectReason) return 'rejected'
  // Compared with undefined, so that a colour of 0 is still looked up.
  return fontColor === undefined ? undefined : FontColor[fontColor]
}

interface SentProps {
  sender: ChatRoomUserModel
  onSender?: () => void
  onReport: () => void
  children: ReactNode
}

function SentMessage({ sender, onSender, onReport, children }: SentProps) {
  const texts = useTexts(matchChatTexts)
  const { userName, headerPic, isCreator } = sender
  // The menu has a single action, so onSelected needn't check which one was chosen.
  return (
    <MessageActionMenu actions={[texts.maDeChatRoomActionReport]} onSelected={onReport}>
      <div className={styles.sent}>
        <span className={styles.picture} onClick={onSender}>
          <UserPicture path={headerPic} size={32} />
        </span>
        <p className={styles.sender}>
          <span className={styles.name} onClick={onSender}>
            {userName}
          </span>
          {isCreator && <span className={styles.host}>{texts.maDeChatRoomCreatorLabel}</span>}
        </p>
        {children}
      </div>
    </MessageActionMenu>
  )
}
