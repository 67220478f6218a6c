import type { ReactNode } from 'react'
import type { AuthorModel } from '#/post/model/author_model.ts'
import { FollowAuthorButton } from '#/post/view/follow_author_button.tsx'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './author_row.module.css'

interface Props {
  author: AuthorModel
  /** Stands behind the author's name. */
  tags?: ReactNode
  /** Stands below the author's name. */
  children: ReactNode
  /** Tells what is new from the author. It stands before the button. */
  news?: ReactNode
}

/** An author in a list. A tap on the row opens the author's page. */
export function AuthorRow({ author, tags, children, news }: Props) {
  const { userId, userName, userPhoto } = author
  return (
    <div key={userId} className={styles.row}>
      <PersonalHomeLink userId={userId} className={styles.author}>
        <UserPicture path={userPhoto} size={36} />
        <span className={styles.about}>
          <span className={styles.nameLine}>
            <bdi className={styles.name}>{userName}</bdi>
            {tags}
          </span>
          <span className={styles.record}>{children}</span>
        </span>
      </PersonalHomeLink>
      {news}
      <FollowAuthorButton author={author} />
    </div>
  )
}
