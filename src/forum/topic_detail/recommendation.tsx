/*
 * Shows the hidden part of a topic or, while the topic has no content, the way to get it. A tap to
 * like or follow goes to the bloc, and its result appears as a message. The opened text isn't part
 * of that result: it comes with the new topic that the bloc loads afterwards. A topic without a
 * free way shows a countdown and a tip, but has no button to pay in this section.
 */
import { Heart, ThumbsUp } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { NextStepButton } from '#/forum/topic_detail/next_step_button.tsx'
import { PickResult } from '#/forum/topic_detail/pick_result.tsx'
import type { TopicDetailBloc } from '#/forum/topic_detail/topic_detail_bloc.ts'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import type { Result } from '#/framework/vq/result.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'
import styles from './recommendation.module.css'

interface Props {
  topic: TopicDetailModel
  bloc: TopicDetailBloc
}

/** The hidden part of a topic with the author's picks. While it is closed, it shows how to open it. */
export function Recommendation({ topic, bloc }: Props) {
  const texts = useTexts(topicDetailTexts)
  // An empty `content` counts as closed too, since the section only tests whether there is any
  // text.
  const { content, matches, freeViewType } = topic
  return (
    <section className={styles.section}>
      <h3 className={styles.title}>{texts.forumTopicDetailSectionTitleRecommendedReason}</h3>
      {content ? (
        <div className={styles.open}>
          <HtmlView html={content} writtenBy="user" className={styles.text} />
          {matches.map((info) => (
            <PickResult key={`${info.match.sportsType} ${info.match.scheduleId}`} info={info} />
          ))}
        </div>
      ) : (
        <div className={styles.closed}>
          {freeViewType === FreeTopicViewType.like && (
            <OpenButton icon={<ThumbsUp size={16} />} open={() => bloc.likeTopic()}>
              {texts.forumTopicDetailLikeUnlockTips}
            </OpenButton>
          )}
          {freeViewType === FreeTopicViewType.follow && (
            <OpenButton icon={<Heart size={16} />} open={() => bloc.followAuthor(topic.author.userId)}>
              {texts.forumTopicDetailFollowUnlockTips}
            </OpenButton>
          )}
          {!freeViewType && <ForSale topic={topic} />}
        </div>
      )}
    </section>
  )
}

interface OpenButtonProps {
  icon: ReactNode
  open: () => Promise<Result>
  children: string
}

/**
 * Serves both free ways. A guest's tap only starts the login, so the guest has to tap again to
 * send the request.
 */
function OpenButton({ icon, open, children }: OpenButtonProps) {
  const { isLogged, checkAndLogin } = useUserLoginStatus()
  const { showResultMessage } = usePrompt()
  const [isBusy, setIsBusy] = useState(false)
  async function tap() {
    // Don't send the request right after the login: the hidden part may be open for this user already.
    if (!isLogged) return void checkAndLogin()
    // `open` resolves to a Result for a refusal as well, so success and failure take the same path
    // to the message.
    setIsBusy(true)
    showResultMessage(await open())
    setIsBusy(false)
  }
  return (
    <NextStepButton icon={icon} isBusy={isBusy} onTap={() => void tap()}>
      {children}
    </NextStepButton>
  )
}

function ForSale({ topic: { isEnd, queryNum, matches } }: { topic: TopicDetailModel }) {
  const texts = useTexts(topicDetailTexts)
  const countText = isEnd ? texts.forumTopicDetailPayCountTextForEnd : texts.forumTopicDetailPayCountText
  // The earliest start of the matches. A match without a time counts as infinitely late, and
  // `Math.min` without arguments is Infinity too, so `start` isn't finite if no time is known, and
  // the countdown is left out.
  const start = Math.min(
    ...matches.map(({ match }) => match.matchTime?.getTime() ?? Number.POSITIVE_INFINITY),
  )
  return (
    <>
      {!isEnd && Number.isFinite(start) && <Countdown start={start} />}
      <p className={styles.tip}>
        {isEnd ? texts.forumTopicDetailUnlockCostForEnd : texts.forumTopicDetailUnlockViewTips}
        {queryNum > 0 && <b>{countText(queryNum)}</b>}
      </p>
    </>
  )
}

/**
 * Pads but never cuts: 5 becomes 05, while 120 hours stay 120.
 */
const twoDigits = (value: number) => `${value}`.padStart(2, '0')

/** The time until the first match starts. */
function Countdown({ start }: { start: number }) {
  const texts = useTexts(topicDetailTexts)
  // Stays at 0 once the match has started. With 30 hours and 5 minutes left this is 108300, which
  // is shown as 30, 05 and 00: the hours aren't wrapped into days.
  const seconds = useClock((now) => Math.max(0, Math.trunc((start - now.getTime()) / 1000)))
  return (
    <p className={styles.countdown}>
      {texts.forumTopicDetailEndOfMatch}
      <b>{twoDigits(Math.trunc(seconds / 3600))}</b>
      {texts.forumHour}
      <b>{twoDigits(Math.trunc(seconds / 60) % 60)}</b>
      {texts.forumMinute}
      <b>{twoDigits(seconds % 60)}</b>
      {texts.forumSecond}
    </p>
  )
}
