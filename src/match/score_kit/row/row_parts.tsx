import { Clapperboard } from 'lucide-react'
import type { ReactNode } from 'react'
import { ITimeService } from '#/core/contract/time_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import { matchScoreTexts } from '#/match/score_kit/intl/match_score_texts.ts'
import styles from './row_parts.module.css'

/** The lottery takes a bet on the match alone. */
export function SinglePassFlag({ match }: { match: MatchModel }) {
  const texts = useTexts(matchScoreTexts)
  if (!match.isJcSinglePass && !match.isRqSinglePass) return null
  return <span className={styles.singlePass}>{texts.maScSinglePassLabel}</span>
}

export const LiveVideoIcon = ({ match }: { match: MatchModel }) =>
  (match.videoFlag1 || match.videoFlag2 || match.videoFlag3) && (
    <Clapperboard className={styles.video} size={12} aria-hidden />
  )

/** Experts have written about the match. */
export function ArticlesTag({ onTap }: { onTap: () => void }) {
  const texts = useTexts(matchScoreTexts)
  return (
    <button
      type="button"
      className={styles.tag}
      onClick={(event) => {
        event.stopPropagation()
        onTap()
      }}
    >
      {texts.maScProspectLabel}
    </button>
  )
}

const twoDigits = (value: number) => String(value).padStart(2, '0')
const timeOf = (time: Date) => `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`
const dateOf = (time: Date) => `${twoDigits(time.getMonth() + 1)}-${twoDigits(time.getDate())}`

/** When the match starts; with its date where `isShowDate` is set and that is another day. */
export function kickOffText({ matchTime }: MatchModel, isShowDate?: boolean): string {
  const isOtherDay =
    isShowDate && matchTime.toDateString() !== Ioc.getRequired(ITimeService).now().toDateString()
  return isOtherDay ? `${dateOf(matchTime)} ${timeOf(matchTime)}` : timeOf(matchTime)
}

interface TeamProps {
  name: string
  ranking?: string
  /** Something has just happened to it. */
  isChanged?: boolean
  /** Its name stands at the right end, beside the score. */
  isReverse?: boolean
  /** After the name: cards. */
  children?: ReactNode
}

export function TeamName({ name, ranking, isChanged, isReverse, children }: TeamProps) {
  return (
    <span className={styles.team} data-reverse={isReverse || undefined}>
      <span className={styles.name} data-changed={isChanged || undefined}>
        {name}
      </span>
      {ranking && <span className={styles.ranking}>[{ranking}]</span>}
      {children}
    </span>
  )
}
