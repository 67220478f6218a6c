import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { CommunityTopicDetail } from '#/pages/forum.ts'
import styles from './topic_title.module.css'

/** In a row with `position: relative` it takes every tap that nothing above it takes, and opens the topic. */
export function TopicTitle({ topic }: { topic: { readonly id: number; readonly title: string } }) {
  const router = useRouter()
  return (
    <button
      type="button"
      className={styles.title}
      onClick={() => void router.navigate(new CommunityTopicDetail({ id: topic.id }))}
    >
      <bdi>{topic.title}</bdi>
    </button>
  )
}
