import { memo } from 'react'
import type { CommentModel } from '#/post/model/comment_model.ts'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './comment_sheet.module.css'

export const CommentRow = memo(function CommentRow({ comment }: { comment: CommentModel }) {
  const { author, timeDesc, content } = comment
  return (
    <li className={styles.comment}>
      <PersonalHomeLink userId={author.userId} isRepeated>
        <UserPicture path={author.userPhoto} size={36} />
      </PersonalHomeLink>
      <div className={styles.said}>
        <p className={styles.by}>
          <PersonalHomeLink userId={author.userId} className={styles.name}>
            {author.userName}
          </PersonalHomeLink>
          {timeDesc && <span className={styles.time}>{timeDesc}</span>}
        </p>
        <HtmlView html={content} writtenBy="user" isPlain className={styles.text} />
      </div>
    </li>
  )
})
