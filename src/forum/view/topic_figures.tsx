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
  /** Which ones, from left to right. Views are told of free topics, unlocks and price of others. */
  order: readonly Figure[]
  /** A free topic that nobody has seen tells so. */
  hasZeroViews?: boolean
  /** How often it was unlocked, where the row has words of its own for that. */
  unlocksText?: (count: number) => string
}

/** What readers have made of a topic, and what it costs. */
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
