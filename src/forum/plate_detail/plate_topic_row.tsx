/*
 * Draws a topic in two lines: the title, with an arrow if the topic is on top, and below it the
 * author, the time and the figures. The row is memoized by the topic object, so a change must come
 * as a new object, as a changed field in the old one would not be drawn.
 */
import { ArrowUpToLine } from 'lucide-react'
import { memo } from 'react'
import type { TopicModel } from '#/forum/model/topic_models.ts'
import { TopicFigures } from '#/forum/view/topic_figures.tsx'
import { TopicTitle } from '#/forum/view/topic_title.tsx'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './plate_topic_row.module.css'

/** A topic in the list of its board. A tap on the author opens their homepage, any other tap opens the topic. */
export const PlateTopicRow = memo(({ topic }: { topic: TopicModel }) => {
  // The photo's path is also the key of the picture, so another photo gets a new component without
  // the state of the last one. The `bdi` element keeps a name written from right to left from
  // reordering the text around it.
  const { author, timeDesc, isTop } = topic
  return (
    <article className={styles.row}>
      <div className={styles.titleLine}>
        {isTop && <ArrowUpToLine size={16} />}
        <TopicTitle topic={topic} />
      </div>
      <div className={styles.about}>
        <PersonalHomeLink userId={author.userId} className={styles.author}>
          <UserPicture key={author.userPhoto} path={author.userPhoto} size={20} />
          <bdi>{author.userName}</bdi>
        </PersonalHomeLink>
        <span className={styles.time}>{timeDesc}</span>
        <TopicFigures topic={topic} order={['comments', 'likes', 'views', 'unlocks', 'price']} hasZeroViews />
      </div>
    </article>
  )
})
