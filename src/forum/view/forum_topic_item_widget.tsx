/*
 * Renders one row of a feed: the author on top, then the title, the matches and the figures. The
 * row depends on its topic alone, and memo skips rendering while it gets the same topic object. A
 * changed topic therefore has to arrive as a new object, because a change inside the old one
 * wouldn't be noticed.
 */
import { memo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { topicRowTexts } from '#/forum/intl/topic_row_texts.ts'
import type { ForumTopicItemModel } from '#/forum/model/feed_models.ts'
import { AuthorTags } from '#/forum/view/author_tags.tsx'
import { TopicFigures } from '#/forum/view/topic_figures.tsx'
import { TopicMatch } from '#/forum/view/topic_match.tsx'
import { TopicTitle } from '#/forum/view/topic_title.tsx'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './forum_topic_item_widget.module.css'

/** A topic in a feed. A tap on the author or on a match opens their page, any other tap opens the topic. */
export const ForumTopicItemWidget = memo(({ topic }: { topic: ForumTopicItemModel }) => {
  const texts = useTexts(topicRowTexts)
  // The tags use desc and straightWin of the topic itself, not of its author.
  const { author, matches } = topic
  // The key of a match joins sport and schedule id, so '1 5' and '2 5' stay apart although both
  // have the schedule id 5.
  return (
    <article className={styles.row}>
      <div className={styles.head}>
        <PersonalHomeLink userId={author.userId} className={styles.author}>
          <UserPicture key={author.userPhoto} path={author.userPhoto} size={32} />
          <span className={styles.about}>
            <span className={styles.nameLine}>
              <bdi className={styles.name}>{author.userName}</bdi>
              <AuthorTags desc={topic.desc} straightWin={topic.straightWin} />
            </span>
            <span className={styles.plate}>#{topic.ballPub.pubName}</span>
          </span>
        </PersonalHomeLink>
        {topic.isAd && <span className={styles.ad}>{texts.forumPormotion}</span>}
      </div>
      <TopicTitle topic={topic} />
      {matches.length > 0 && (
        <div className={styles.matches}>
          {matches.map((match) => (
            <TopicMatch key={`${match.sportsType} ${match.scheduleId}`} match={match} />
          ))}
        </div>
      )}
      <TopicFigures topic={topic} order={['comments', 'likes', 'views', 'unlocks', 'price']} hasZeroViews />
    </article>
  )
})
