import type { ReactNode } from 'react'
import { isOver } from '#/match/helper/match_status_helper.ts'
import { useDatedKickOff } from '#/match/view/use_dated_kick_off.ts'
import { type ToldMatch, useLatestState } from '#/match/view/use_latest_state.ts'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './match_line.module.css'

interface Props {
  match: ToldMatch
  home: string
  away: string
  beforeTime?: ReactNode
  afterTime?: ReactNode
  /** The teams have a line of their own, also where one line would do. */
  hasTwoLines?: boolean
}

/**
 * A match in a list: when it starts, who plays and how it stands. On one line where that fits, else the teams go on a
 * second one. There both names shrink, so that neither hides the other or the score.
 */
export function MatchLine({ match, home, away, beforeTime, afterTime, hasTwoLines }: Props) {
  const { matchTime } = match
  return (
    <span className={styles.line} data-lines={hasTwoLines ? 2 : undefined}>
      {(matchTime || beforeTime || afterTime) && (
        <span className={styles.about}>
          {beforeTime}
          {matchTime && <KickOff matchTime={matchTime} />}
          {afterTime}
        </span>
      )}
      <Teams match={match} home={home} away={away} />
    </span>
  )
}

/** The same without the time. */
export function Teams({ match, home, away }: Pick<Props, 'match' | 'home' | 'away'>) {
  const outcome = useOutcome(match)
  return (
    <span
      className={styles.room}
      style={{ '--names': emsOf(home + away), '--outcome-ems': emsOf(` ${outcome.text} `) }}
    >
      <span className={styles.teams}>
        <bdi>{home}</bdi>
        <Outcome {...outcome} />
        <bdi>{away}</bdi>
      </span>
    </span>
  )
}

/** What stands between the teams, for a card that arranges them by itself. */
export const MatchOutcome = ({ match }: { match: ToldMatch }) => <Outcome {...useOutcome(match)} />

export const KickOff = ({ matchTime }: { matchTime: Date }) => <time>{useDatedKickOff({ matchTime })}</time>

interface OutcomeProps {
  text: string
  color?: string
  /** There is no score yet, nor a reason why there is none. */
  isOpen?: boolean
}

const Outcome = ({ text, color, isOpen }: OutcomeProps) => (
  <span className={isOpen ? styles.open : styles.outcome} style={{ '--state': color }}>{` ${text} `}</span>
)

/**
 * The score as soon as it is known, or the word for a match that is off. "VS" means that the match is to come. Where nobody
 * knows how it stands, a dash claims nothing.
 */
function useOutcome(match: ToldMatch): OutcomeProps {
  const { matchState, score, status } = useLatestState(match)
  const word = matchState !== undefined && isOver(matchState) ? status?.text : undefined
  const text = score ?? word
  return text ? { text, color: status?.color } : { text: matchState === 0 ? 'VS' : '–', isOpen: true }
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
