import type { ReactNode } from 'react'
import { isOver } from '#/match/helper/match_status_helper.ts'
import styles from '#/match/view/match_line.module.css'
import { useDatedKickOff } from '#/match/view/use_dated_kick_off.ts'
import { type ToldMatch, useLatestState } from '#/match/view/use_latest_state.ts'
import { emsOf, FittingText } from '#/ui/view_kit/text/fitting_text.tsx'

interface Props {
  match: ToldMatch
  home: string
  away: string
  beforeTime?: ReactNode
  afterTime?: ReactNode
  /** The teams have a line of their own, also where one line would do. */
  hasTwoLines?: boolean
  className?: string
}

/**
 * A match in a list: when it starts, who plays and how it stands. On one line where that fits, else the teams go on a
 * second one. There both names shrink, so that neither hides the other or the score.
 */
export function MatchLine({ match, home, away, beforeTime, afterTime, hasTwoLines, className = '' }: Props) {
  const { matchTime } = match
  return (
    <span className={`${styles.line} ${className}`} data-lines={hasTwoLines ? 2 : undefined}>
      {(matchTime || beforeTime || afterTime) && (
        <span className={styles.about}>
          {beforeTime}
          {matchTime && <KickOff matchTime={matchTime} />}
          {afterTime}
        </span>
      )}
      <span className={styles.teams} style={{ '--ems': emsOf(home + away) }}>
        <FittingText className={styles.name} isYielding>
          {home}
        </FittingText>
        <MatchOutcome match={match} />
        <FittingText className={styles.name} isYielding>
          {away}
        </FittingText>
      </span>
    </span>
  )
}

export const KickOff = ({ matchTime }: { matchTime: Date }) => <time>{useDatedKickOff({ matchTime })}</time>

/**
 * Between the names of two teams: the score as soon as it is known, or why there is none. "VS" means that the match is to
 * come. Where nobody knows how it stands, a dash claims nothing.
 */
export function MatchOutcome({ match }: { match: ToldMatch }) {
  const { matchState, score, status } = useLatestState(match)
  const outcome = score ?? (matchState !== undefined && isOver(matchState) ? status?.text : undefined)
  if (outcome === undefined) return <span className={styles.open}>{matchState === 0 ? ' VS ' : ' – '}</span>
  return <span className={styles.outcome} style={{ '--state': status?.color }}>{` ${outcome} `}</span>
}

interface StateWordProps {
  match: ToldMatch
  /** The server's word for the state in its reply. */
  text?: string
  color?: string
}

/** How a match stands, in the server's word. Once the match has moved on, the app's own word takes its place. */
export function StateWord({ match, text, color }: StateWordProps) {
  const { matchState, status } = useLatestState(match)
  const word = matchState === match.matchState ? { text, color } : status
  return word?.text ? <span style={{ color: word.color }}>{word.text}</span> : null
}
