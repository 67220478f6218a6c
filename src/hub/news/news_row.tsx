import { ArrowUpToLine, Eye, MessageCircle } from 'lucide-react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import type { NewsModel } from '#/hub/news/news_model.ts'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './news_row.module.css'

interface Props {
  news: NewsModel
  onOpen: (news: NewsModel) => void
}

export function NewsRow({ news, onOpen }: Props) {
  const { title, picUrl, publishTime, browseNum, commentNum, author, isTop } = news
  return (
    <button type="button" className={styles.row} onClick={() => onOpen(news)}>
      <span className={styles.headline}>
        <span className={styles.title}>
          {isTop && <ArrowUpToLine className={styles.pin} />}
          {title}
        </span>
        {picUrl && (
          // The picture of another row must not show until this one has come.
          <img
            key={picUrl}
            className={styles.picture}
            src={UrlExt.fillWith(picUrl, url(HttpRequestUrlType.pic))}
            alt=""
          />
        )}
      </span>
      <span className={styles.about}>
        {author.userPhoto && <UserPicture key={author.userPhoto} path={author.userPhoto} size={16} />}
        <span className={styles.author}>{author.userName}</span>
        <span className={styles.time}>{publishTime}</span>
        {browseNum > 0 && (
          <span className={styles.count}>
            <Eye size={14} />
            {browseNum}
          </span>
        )}
        {commentNum > 0 && (
          <span className={styles.count}>
            <MessageCircle size={14} />
            {commentNum}
          </span>
        )}
      </span>
    </button>
  )
}
