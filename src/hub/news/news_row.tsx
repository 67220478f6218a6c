/*
 * Draws a news item as a single large button with its title, picture, author and figures. A tap is
 * counted for analytics and then opens either the item's own address or the article page. The
 * comment count comes from `useLatestCounts` rather than straight from the list, so it can be
 * newer than the loaded page.
 */
import { ArrowUpToLine, Eye, MessageCircle } from 'lucide-react'
import { memo } from 'react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { NewsModel } from '#/hub/news/news_model.ts'
import { HubNewsDetail } from '#/hub/routes.ts'
import { useLatestCounts } from '#/post/hook/use_latest_counts.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './news_row.module.css'

const openedEvent = '142'

/**
 * `memo` compares these shallowly: a row is skipped while `news` is the same object and `tabName`
 * the same text. A reload that builds new models draws the rows again.
 */
interface Props {
  news: NewsModel
  /** The name of the tab that the row stands in, for the analytics. */
  tabName: string
}

/** A row of a news list. `memo` keeps it from being drawn again when the list's next page comes. */
export const NewsRow = memo(({ news, tabName }: Props) => {
  const router = useRouter()
  const { newsId, title, picUrl, publishTime, browseNum, author, route, isTop } = news
  // The item from the list supplies the starting comment count. It carries no like count, so 0
  // fills that field, and the row reads back `commentNum` alone.
  const { commentNum } = useLatestCounts(newsId, { likeNum: 0, commentNum: news.commentNum })

  function open() {
    UmengEventHelper.addEventString(openedEvent, { type: tabName })
    // `toNewsModel` turns an empty `route` into undefined, so a plain item goes to `HubNewsDetail`
    // by its id. `void` drops the promise, as the tap has nothing to do afterwards.
    void (route ? PageRouterHelper.navigatePath(route) : router.navigate(new HubNewsDetail({ newsId })))
  }
  // A button may hold only phrasing content, so the layout inside is built from spans instead of
  // divs. Counts of 0 are left out.
  return (
    <button type="button" className={styles.row} onClick={open}>
      <span className={styles.headline}>
        <span className={styles.title}>
          {isTop && <ArrowUpToLine className={styles.pin} />}
          {title}
        </span>
        {picUrl && (
          // Without a `key`, the picture of another article would stay on the screen until this one has loaded.
          <img
            key={picUrl}
            className={styles.picture}
            src={UrlExt.fillWith(picUrl, url(HttpRequestUrlType.pic))}
            alt=""
          />
        )}
      </span>
      <span className={styles.about}>
        <span className={styles.author}>
          {author.userPhoto && <UserPicture key={author.userPhoto} path={author.userPhoto} size={16} />}
          <span className={styles.name}>{author.userName}</span>
        </span>
        <span className={styles.figures}>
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
      </span>
    </button>
  )
})
