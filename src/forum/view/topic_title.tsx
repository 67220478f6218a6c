import { CommunityTopicDetail } from '#/pages/forum.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './topic_title.module.css'

/** In a row with `position: relative` it takes every tap that nothing above it takes, and opens the topic. */
export function TopicTitle({ topic }: { topic: { readonly id: number; readonly title: string } }) {
  return (
    <PageLink className={styles.title} page={new CommunityTopicDetail({ id: topic.id })}>
      <bdi>{topic.title}</bdi>
    </PageLink>
  )
}
