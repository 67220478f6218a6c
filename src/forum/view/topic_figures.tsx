import { Eye, MessageCircle, ThumbsUp } from 'lucide-react'
import { Fragment, type ReactNode } from 'react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { topicRowTexts } from '#/forum/intl/topic_row_texts.ts'
import type { TopicRowModel } from '#/forum/model/topic_models.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useLatestCounts } from '#/post/hook/use_latest_counts.ts'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './topic_figures.module.css'

type Figure = 'comments' | 'likes' | 'views' | 'unlocks' | 'price'

interface Props {
  topic: TopicRowModel
  /** The figures from left to right. Free topics show their views. Others show their unlocks and their price. */
  order: readonly Figure[]
  /** Shows the views of a free topic even if there are none. */
  hasZeroViews?: boolean
  /** The text with the number of unlocks, if the row has words of its own for it. */
  unlocksText?: (count: number) => string
}

/** How often a topic was read, liked, discussed or unlocked, and its price. */
export function TopicFigures({ topic, order, hasZeroViews, unlocksText }: Props) {
  const texts = useTexts(topicRowTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { commentNum, likeNum } = useLatestCounts(topic.id, topic)
  const isFree = topic.yuanbao < 1
  const figures: Readonly<Record<Figure, ReactNode>> = {
    comments: commentNum > 0 && <Count icon={<MessageCircle size={14} />}>{commentNum}</Count>,
    likes: likeNum > 0 && <Count icon={<ThumbsUp size={14} />}>{likeNum}</Count>,
    views: isFree && (hasZeroViews || topic.browseNum > 0) && (
      <Count icon={<Eye size={14} />}>{topic.browseNum}</Count>
    ),
    unlocks: !isFree && topic.queryNum > 0 && (
      <span className={styles.unlocks}>
        <MarkedText>{(unlocksText ?? texts.forumUnLockNumber)(topic.queryNum)}</MarkedText>
      </span>
    ),
    price: !isFree && (
      <span className={styles.price}>
        <b>{topic.yuanbao}</b>
        {unit}
      </span>
    ),
  }
  return (
    <span className={styles.figures}>
      {order.map((name) => (
        <Fragment key={name}>{figures[name]}</Fragment>
      ))}
    </span>
  )
}

const Count = ({ icon, children }: { icon: ReactNode; children: number }) => (
  <span className={styles.count}>
    {icon}
    {children}
  </span>
)
