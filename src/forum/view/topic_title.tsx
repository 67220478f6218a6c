import { CommunityTopicDetail } from '#/pages/forum.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './topic_title.module.css'

/**
 * The title of a topic. In a row with `position: relative`, a tap anywhere opens the topic, except on elements that lie
 * above the title.
 */
export function TopicTitle({ topic }: { topic: { readonly id: number; readonly title: string } }) {
  return (
    <PageLink className={styles.title} page={new CommunityTopicDetail({ id: topic.id })}>
      <bdi>{topic.title}</bdi>
    </PageLink>
  )
}
