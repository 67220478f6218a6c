/*
 * Draws one sender as a single button with picture, name, marks, time and latest message, and
 * leaves the tap to the caller.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import { messageTimeText } from '#/message/message_time_text.ts'
import type { MessageSenderModel } from '#/message/model/message_models.ts'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './sender_row.module.css'

interface Props {
  sender: MessageSenderModel
  onTap: () => void
}

/**
 * Unread messages show as a plain dot for an official sender and as a number for others; with
 * `notRead` at 0 neither appears. The hint for no message replaces only a missing `sendContent`,
 * since `??` would let an empty string through as a blank line. A missing `sendTime` leaves out
 * the time element.
 */
export function SenderRow({ sender, onTap }: Props) {
  const texts = useTexts(messageTexts)
  const { senderName, senderHeaderPic, sendContent, sendTime, notRead } = sender
  return (
    <button type="button" className={styles.sender} onClick={onTap}>
      <span className={styles.picture}>
        <UserPicture path={senderHeaderPic} size={44} />
        {notRead > 0 &&
          (sender.isOfficial ? <i className={styles.dot} /> : <b className={styles.count}>{notRead}</b>)}
      </span>
      <span className={styles.heading}>
        <span className={styles.name}>{senderName}</span>
        {sender.isOfficial && <i className={styles.official}>{texts.msgMessageListOfficialMark}</i>}
        {sender.isWriter && <i className={styles.author}>{texts.msgMessageListAuthorMark}</i>}
        {sender.isTop && <i className={styles.top}>{texts.msgMessageListMakeTopMark}</i>}
        {sendTime && <time className={styles.time}>{messageTimeText(sendTime)}</time>}
      </span>
      <span className={styles.latest}>{sendContent ?? texts.msgNoMessageHint}</span>
    </button>
  )
}
