/*
 * Draws one reply: its writer and time, its text, and below that what it answers. Everything comes
 * in through `reply`; the row loads and changes nothing.
 */
import { ChevronRight } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import { type CommentReplyModel, CommentReplyType } from '#/message/model/comment_reply_model.ts'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './comment_reply_row.module.css'

export function CommentReplyRow({ reply }: { reply: CommentReplyModel }) {
  const texts = useTexts(messageTexts)
  const { userName, userPhoto, timeDesc, content, themeTitle, replyType } = reply
  const labels = {
    [CommentReplyType.topic]: texts.msgCommentListReplyTopic,
    [CommentReplyType.comment]: texts.msgCommentListReplyComment,
  }
  // Without a `replyType` the label and its arrow are left out together, and the title stands
  // alone. The plain truth test works because the enum's values are 1 and 2; a member with the
  // value 0 would lose its label.
  return (
    <div className={styles.reply}>
      <UserPicture path={userPhoto} size={40} />
      <div className={styles.said}>
        <p className={styles.by}>
          <span className={styles.name}>{userName}</span>
          <span className={styles.time}>{timeDesc}</span>
        </p>
        <p className={styles.content}>{content}</p>
        <p className={styles.theme}>
          {replyType && (
            <>
              {labels[replyType]}
              <ChevronRight size={16} />
            </>
          )}
          <b>{themeTitle}</b>
        </p>
      </div>
    </div>
  )
}
