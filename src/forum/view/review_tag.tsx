import type { TopicModel } from '#/forum/model/topic_models.ts'
import { TopicReviewStatusType } from '#/forum/type/topic_review_status_type.ts'
import styles from './review_tag.module.css'

interface Props {
  topic: Pick<TopicModel, 'reviewStatus' | 'reviewStatusText'>
  /** Also shows the tag of a topic that has passed its review. */
  isForAuthor?: boolean
}

/** Tells the author why other users can't see the topic. */
export function ReviewTag({ topic: { reviewStatus, reviewStatusText }, isForAuthor }: Props) {
  const isSeen = reviewStatus === undefined || reviewStatus === TopicReviewStatusType.pass
  if (!reviewStatusText || (isSeen && !isForAuthor)) return null
  return (
    <span className={styles.tag} data-status={reviewStatus && TopicReviewStatusType[reviewStatus]}>
      {reviewStatusText}
    </span>
  )
}
