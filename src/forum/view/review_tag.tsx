import type { TopicModel } from '#/forum/model/topic_models.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'
import styles from './review_tag.module.css'

/** Tells the author why others don't see his topic. */
export function ReviewTag({ topic }: { topic: Pick<TopicModel, 'reviewStatus' | 'reviewStatusText'> }) {
  const { reviewStatus, reviewStatusText } = topic
  if (reviewStatus === undefined || reviewStatus === TopicReviewStatusType.pass) return null
  return (
    <span className={styles.tag} data-status={TopicReviewStatusType[reviewStatus]}>
      {reviewStatusText}
    </span>
  )
}
