/*
 * Draws a news article: the author's row with a follow button, the title, the facts line, the HTML
 * text and a closing notice. An observer watches the author's row and reports each change of its
 * visibility to the parent, which can then show the author elsewhere.
 */
import { TriangleAlert } from 'lucide-react'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { dayTimeText } from '#/core/text/day_time_text.ts'
import { hubTexts } from '#/hub/intl/hub_texts.ts'
import type { NewsDetailModel } from '#/hub/news/news_model.ts'
import { FollowAuthorButton } from '#/post/view/follow_author_button.tsx'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './article.module.css'

interface Props {
  article: NewsDetailModel
  /** Called when the author's name above the text is scrolled into sight or out of it. */
  onAuthorInSight: (isInSight: boolean) => void
}

export function Article({ article, onAuthorInSight }: Props) {
  const texts = useTexts(hubTexts)
  const { author, title, addTime, ballPubName, browseNum, content } = article
  const authorRow = useRef<HTMLDivElement>(null)
  // Lets the effect below call the newest callback while running just once. With the callback as a
  // dependency, each new function from the parent would tear down the observer and build another.
  const tell = useEffectEvent(onAuthorInSight)
  useEffect(() => {
    // Changes arrive oldest first, so after a quick scroll out and back the last entry holds the
    // current state. The callback gets at least one entry, hence the `!`.
    const observer = new IntersectionObserver((changes) => tell(changes.at(-1)!.isIntersecting))
    // The row is drawn unconditionally, so its ref is set before the effect runs.
    observer.observe(authorRow.current!)
    return () => observer.disconnect()
  }, [])

  // Stays undefined for an article without `addTime`, and the facts line then starts with the word
  // for publishing.
  const time =
    addTime &&
    dayTimeText(addTime, {
      today: texts.hubNewsTodayText,
      yesterday: texts.hubNewsYesterdayText,
      separator: '/',
    })
  return (
    <article className={styles.article}>
      <div ref={authorRow} className={styles.author}>
        {author.userPhoto && (
          <PersonalHomeLink userId={author.userId} isRepeated>
            <UserPicture path={author.userPhoto} size={40} />
          </PersonalHomeLink>
        )}
        <PersonalHomeLink userId={author.userId} className={styles.name}>
          {author.userName}
        </PersonalHomeLink>
        <FollowAuthorButton author={author} isFilled />
      </div>
      <h2 className={styles.title}>{title}</h2>
      <p className={styles.facts}>
        <span>
          {time} {texts.hubNewDetailPublish} #{ballPubName}
        </span>
        {browseNum > 0 && <span>{texts.hubNewDetailBrowser(browseNum)}</span>}
      </p>
      <HtmlView html={content} writtenBy="user" className={styles.text} />
      <p className={styles.declaration}>
        <TriangleAlert size={14} />
        {texts.hubNewsDetailAgreement}
      </p>
    </article>
  )
}
