import { type ComponentProps, memo, type ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchInWords } from '#/match/helper/match_in_words.ts'
import type { MatchModel } from '#/match/model/match_model.ts'
import { timeOf } from '#/match/view/use_dated_kick_off.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './row_parts.module.css'

/** A mark for matches that the sports lottery takes single bets on. */
export const SinglePassFlag = ({ match }: { match: MatchModel }) =>
  (match.isJcSinglePass || match.isRqSinglePass) && <SinglePass />

function SinglePass() {
  const texts = useTexts(matchScoreTexts)
  return <span className={styles.singlePass}>{texts.maScSinglePassLabel}</span>
}

export const LiveVideoIcon = ({ match }: { match: MatchModel }) =>
  (match.videoFlag1 || match.videoFlag2 || match.videoFlag3) && videoIcon

// A single path in one shared element, for speed: a fast scroll draws hundreds of rows.
const videoIcon = (
  <svg className={styles.video} viewBox="0 0 14 12" aria-hidden="true">
    <path d="M2.5 1h9A1.5 1.5 0 0 1 13 2.5v7a1.5 1.5 0 0 1-1.5 1.5h-9A1.5 1.5 0 0 1 1 9.5v-7A1.5 1.5 0 0 1 2.5 1ZM5.5 3.8v4.4L9.3 6Z" />
  </svg>
)

/** A tag for matches that experts have written about. A tap on it opens the articles. */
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

export const kickOffText = ({ matchTime }: MatchModel): string => timeOf(matchTime)

/**
 * Widths in multiples of the font size. Shorter names fit on the narrowest phone. They do without the styles that cut
 * off long names, because these cost time.
 */
const mayBeCutOff = 5
const besideCards = 3

interface TeamProps {
  name: string
  /** A mark after the name. It stays in sight if the name is cut off. */
  mark?: string
  ranking?: string
  /** Highlights the name, because something has just changed for this team. */
  isChanged?: boolean
  /** Reverses the parts, so that the name stands at the right end, next to the score. */
  isReverse?: boolean
  /** Shown after the name, such as cards. A team without children is drawn again only when its name changes. */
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

interface ScoreButtonProps extends Pick<ComponentProps<'button'>, 'className' | 'style' | 'children'> {
  match: MatchModel
}

/** The place of the score. For the keyboard and screen readers, this is what opens the match: the row takes its click. */
export const ScoreButton = ({ match, ...button }: ScoreButtonProps) => (
  <button
    type="button"
    aria-label={matchInWords(match.homeTeam, match.awayTeam, match.homeScore, match.awayScore)}
    {...button}
  />
)

interface BothProps {
  home: ReactNode
  away: ReactNode
}

interface ScoreProps extends BothProps {
  color?: string
  /** The size of the text in pixels. */
  size?: number
}

/** A score such as "2:1". The colons of all rows stand one below the other. */
export const ScorePair = ({ home, away, color, size }: ScoreProps) => (
  <span className={styles.score} style={{ color, fontSize: size }}>
    {home}
    <span>:</span>
    {away}
  </span>
)

export const Versus = () => <span className={styles.versus}>VS</span>

/** The two lines of a vertical row: one for the home team, and below it one for the away team. */
export const HomeOverAway = ({ home, away }: BothProps) => (
  <span className={styles.lines}>
    {home}
    {away}
  </span>
)
