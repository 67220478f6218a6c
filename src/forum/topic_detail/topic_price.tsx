/*
 * Shows a topic's price and at most one button for the next step. A topic that has just been paid
 * for offers to load again; otherwise the choice depends on who is reading and whether the content
 * is already there. The buttons don't change anything themselves: they call the bloc, and the new
 * state comes back through its subjects or a new topic.
 */
import { Gift, LockKeyhole, Megaphone, RotateCw } from 'lucide-react'
import { useEffect } from 'react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { IForumConfigService } from '#/forum/service/forum_config_service.ts'
import { NextStepButton } from '#/forum/topic_detail/next_step_button.tsx'
import { promotionQuestions } from '#/forum/topic_detail/promote_setting_widget.tsx'
import { canBePromoted, isPromotionClosed } from '#/forum/topic_detail/promotion.ts'
import type { TopicDetailBloc } from '#/forum/topic_detail/topic_detail_bloc.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'
import styles from './topic_price.module.css'

interface Props {
  topic: TopicDetailModel
  bloc: TopicDetailBloc
}

/** The price of the hidden part. Beside it, readers can unlock the topic and its author can promote it. */
export function TopicPrice({ topic, bloc }: Props) {
  const unit = useService(IAppearanceService).getMonetaryUnit()
  // Compares objects, not ids. Once a reload has put a new model of the same topic in place, this
  // is false and Purchase decides by the new content.
  const isPaid = useSubject(bloc.paidTopic) === topic
  return (
    <div className={styles.price}>
      <span>
        <b>{topic.yuanbao}</b>
        {unit}
      </span>
      {isPaid ? <LoadAgainButton bloc={bloc} /> : <Purchase topic={topic} bloc={bloc} />}
    </div>
  )
}

function LoadAgainButton({ bloc }: { bloc: TopicDetailBloc }) {
  const { loadAgain } = useTexts(topicDetailTexts)
  // Follows the bloc's own progress, so the button is also busy during a load that was started
  // elsewhere.
  const isLoading = useSubject(bloc.contentProgress) instanceof InProgress
  return (
    <NextStepButton icon={<RotateCw size={16} />} isBusy={isLoading} onTap={() => void bloc.reload()}>
      {loadAgain}
    </NextStepButton>
  )
}

function Purchase({ topic, bloc }: Props) {
  const texts = useTexts(topicDetailTexts)
  // Has to come before the check of the content: authors get the promotion button or nothing, but
  // never an offer to unlock their own topic.
  if (topic.isMyTheme) return canBePromoted(topic) && <PromoteButton bloc={bloc} />
  if (topic.content) return null
  return (
    <NextStepButton
      icon={topic.isEnd ? <Gift size={16} /> : <LockKeyhole size={16} />}
      onTap={() => void bloc.unlockTopic(topic)}
    >
      {topic.isEnd ? texts.forumTopicDetailUnlockByGiveReward : texts.forumTopicDetailUnlockByPay}
    </NextStepButton>
  )
}

/** The button to promote a topic. It disappears during the hours in which no promotion can be bought. */
function PromoteButton({ bloc }: { bloc: TopicDetailBloc }) {
  const texts = useTexts(topicDetailTexts)
  const configService = useService(IForumConfigService)
  const config = useSubject(configService.forumConfig)
  // Worked out from the clock's time, so the button can come and go while the page stays open.
  // Number gives 1 while closed and 0 otherwise.
  const isClosed = useClock((now) => Number(isPromotionClosed(config, now)))
  // Loads the configuration only if the shared service has none yet. The subscription above brings
  // it into this component when it arrives.
  useEffect(() => {
    if (!configService.forumConfig.hasValue) void configService.load()
  }, [configService])
  if (isClosed) return null
  return (
    <NextStepButton icon={<Megaphone size={16} />} onTap={() => void bloc.promoteTopic(promotionQuestions)}>
      {texts.forumTopicDetailUnlockByPopularize}
    </NextStepButton>
  )
}
