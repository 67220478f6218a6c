/*
 * Shows topics as a virtual list whose row heights are estimated from the number of matches in
 * each topic. `authorOfTopic` picks the author's `userId` out of a topic.
 */
import type { ForumTopicItemModel } from '#/forum/model/feed_models.ts'
import { ForumTopicItemWidget } from '#/forum/view/forum_topic_item_widget.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './feed.module.css'

/** The likely heights of a row and of each match in it, in pixels. */
const rowHeight = 114
/**
 * Two matches give an estimate of 114 + 2 * 24 = 162 pixels.
 */
const matchHeight = 24

export const FeedTopics = ({ topics }: { topics: readonly ForumTopicItemModel[] }) => (
  <div className={styles.topics}>
    <VirtualList
      items={topics}
      itemKey={({ id }) => id}
      estimateHeight={({ matches }) => rowHeight + matches.length * matchHeight}
      gap={8}
    >
      {(topic) => <ForumTopicItemWidget topic={topic} />}
    </VirtualList>
  </div>
)

export const authorOfTopic = ({ author }: ForumTopicItemModel) => author.userId
