/*
 * Renders one message as a card that leaves out the parts it has no data for, so a bare text and a
 * full post with picture, author and link share one layout. Whether there is a link, and how it
 * opens, is decided by the helpers that the settings page uses too.
 */
import { ChevronRight } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import { messageTimeText } from '#/message/message_time_text.ts'
import type { MessageModel } from '#/message/model/message_models.ts'
import { hasLink, openSentLink } from '#/message/sender/open_sent_link.ts'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './message_card.module.css'

export function MessageCard({ message }: { message: MessageModel }) {
  const texts = useTexts(messageTexts)
  const { sendTime, imagePath, title, content, senderId, senderName, senderHeaderPic } = message
  // The author line depends on `senderId` being defined, so an id of 0 still shows it. An empty
  // title or content is falsy and leaves no empty element behind.
  return (
    <article className={styles.message}>
      {sendTime && <time className={styles.time}>{messageTimeText(sendTime)}</time>}
      <div className={styles.card}>
        {imagePath && <img className={styles.picture} src={imagePath} alt="" loading="lazy" />}
        {senderId !== undefined && (
          <p className={styles.author}>
            {senderHeaderPic && <UserPicture path={senderHeaderPic} size={20} />}
            {senderName}
          </p>
        )}
        {title && <h2 className={styles.title}>{title}</h2>}
        {content && <p className={styles.content}>{content}</p>}
        {hasLink(message) && (
          <button type="button" className={styles.details} onClick={() => openSentLink(message)}>
            {texts.msgSenderMessageListClickForDetailsButton}
            <ChevronRight size={16} />
          </button>
        )}
      </div>
    </article>
  )
}
