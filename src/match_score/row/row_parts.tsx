import { memo, type ReactNode } from 'react'
import { ITimeService } from '#/core/contract/time_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './row_parts.module.css'

/** The lottery takes a bet on the match alone. */
export const SinglePassFlag = ({ match }: { match: MatchModel }) =>
  (match.isJcSinglePass || match.isRqSinglePass) && <SinglePass />

function SinglePass() {
  const texts = useTexts(matchScoreTexts)
  return <span className={styles.singlePass}>{texts.maScSinglePassLabel}</span>
}

export const LiveVideoIcon = ({ match }: { match: MatchModel }) =>
  (match.videoFlag1 || match.videoFlag2 || match.videoFlag3) && videoIcon

// In one piece, and made once: a fast scroll draws hundreds of rows.
const videoIcon = (
  <svg className={styles.video} viewBox="0 0 14 12" aria-hidden="true">
    <path d="M2.5 1h9A1.5 1.5 0 0 1 13 2.5v7a1.5 1.5 0 0 1-1.5 1.5h-9A1.5 1.5 0 0 1 1 9.5v-7A1.5 1.5 0 0 1 2.5 1ZM5.5 3.8v4.4L9.3 6Z" />
  </svg>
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

export const kickOffText = ({ matchTime }: MatchModel): string => timeOf(matchTime)

/** With its date when that is another day. */
export function useDatedKickOff({ matchTime }: MatchModel): string {
  const today = useService(ITimeService).now().toDateString()
  const time = timeOf(matchTime)
  return matchTime.toDateString() === today ? time : `${dateOf(matchTime)} ${time}`
}

/** In multiples of the font size: whatever is shorter fits into the narrowest phone, and cutting off costs time. */
const mayBeCutOff = 5
const besideCards = 3

interface TeamProps {
  name: string
  /** Belongs to the name, and stays when that is cut off. */
  mark?: string
  ranking?: string
  /** Something has just happened to it. */
  isChanged?: boolean
  /** Its name stands at the right end, beside the score. */
  isReverse?: boolean
  /** After the name: cards. A team without any is drawn again only when its name changes. */
  children?: ReactNode
}

export const TeamInRow = memo(function TeamInRow(props: TeamProps) {
  const { name, mark, ranking, isChanged, isReverse, children } = props
  const isLong = emsOf(name + (mark ?? '') + (ranking ?? '')) > (children ? besideCards : mayBeCutOff)
  return (
    <span className={styles.team} data-reverse={isReverse || undefined} data-long={isLong || undefined}>
      <span className={styles.name} data-changed={isChanged || undefined}>
        {name}
      </span>
      {mark && (
        <span className={styles.mark} data-changed={isChanged || undefined}>
          {mark}
        </span>
      )}
      {ranking && <span className={styles.ranking}>{`[${ranking}]`}</span>}
      {children}
    </span>
  )
})

interface BothProps {
  home: ReactNode
  away: ReactNode
}

interface ScoreProps extends BothProps {
  color?: string
  /** In pixels. */
  size?: number
}

/** The colons of all rows stand one below the other. */
export const ScorePair = ({ home, away, color, size }: ScoreProps) => (
  <span className={styles.score} style={{ color, fontSize: size }}>
    {home}
    <span>:</span>
    {away}
  </span>
)

export const Versus = () => <span className={styles.versus}>VS</span>

/** The two sides of a match, or what belongs to them, on the two lines of a vertical row. */
export const HomeOverAway = ({ home, away }: BothProps) => (
  <span className={styles.lines}>
    {home}
    {away}
  </span>
)
