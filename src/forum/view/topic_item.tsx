/*
 * Lays out one topic as an article: the title with its review tag, then the time, the board link
 * and the figures, and last a mark if the topic is an ad. The title's link opens the topic, and
 * the board has a link of its own.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { topicRowTexts } from '#/forum/intl/topic_row_texts.ts'
import type { TopicModel } from '#/forum/model/topic_models.ts'
import { ReviewTag } from '#/forum/view/review_tag.tsx'
import { TopicFigures } from '#/forum/view/topic_figures.tsx'
import { TopicTitle } from '#/forum/view/topic_title.tsx'
import { PlateDetail } from '#/pages/forum.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './topic_item.module.css'

/** A topic in the list of its author. A tap on the board opens the board, any other tap opens the topic. */
export function TopicItem({ topic }: { topic: TopicModel }) {
  const texts = useTexts(topicRowTexts)
  // `ReviewTag` gets no `isForAuthor` below, so a topic that has passed its review shows no tag
  // even if it has a status text.
  const { ballPub } = topic
  return (
    <article className={styles.row}>
      <div className={styles.titleLine}>
        <TopicTitle topic={topic} />
        <ReviewTag topic={topic} />
      </div>
      <div className={styles.about}>
        <span className={styles.source}>
          {topic.timeDesc}{' '}
          <PageLink page={new PlateDetail({ plateId: ballPub.pubId })}>#{ballPub.pubName}</PageLink>
        </span>
        <TopicFigures topic={topic} order={['comments', 'likes', 'views', 'price', 'unlocks']} />
      </div>
      {topic.isAd && <span className={styles.ad}>{texts.forumPormotion}</span>}
    </article>
  )
}
