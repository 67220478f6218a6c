import { type ReactNode, type RefObject, useRef } from 'react'
import { isOver } from '#/match/helper/match_status_helper.ts'
import { useDatedKickOff } from '#/match/view/use_dated_kick_off.ts'
import { type LatestState, type ToldMatch, useLatestState } from '#/match/view/use_latest_state.ts'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './match_line.module.css'

interface Props {
  match: ToldMatch
  home: string
  away: string
  beforeTime?: ReactNode
  afterTime?: ReactNode
  /** The teams always get a line of their own. */
  hasTwoLines?: boolean
}

/**
 * A match in a list: its kick-off, its teams and its score. If one line is too short for all of them, the teams move to a
 * second line. If that is too short as well, both names shrink, so that neither hides the other or the score.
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

/** Both teams with the score between them. */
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

/** The score or what stands in its place, for a card that arranges the teams by itself. */
export const MatchOutcome = ({ match }: { match: ToldMatch }) => <Outcome {...useOutcome(match)} />

export const KickOff = ({ matchTime }: { matchTime: Date }) => <time>{useDatedKickOff({ matchTime })}</time>

interface OutcomeProps {
  place: RefObject<HTMLSpanElement | null>
  text: string
  color?: string
  /** The match has no score, and it isn't off either. */
  isOpen?: boolean
}

const Outcome = ({ place, text, color, isOpen }: OutcomeProps) => (
  <span ref={place} className={isOpen ? styles.open : styles.outcome} style={{ '--state': color }}>
    {` ${text} `}
  </span>
)

/**
 * The score as soon as it is known, or a word such as "postponed". "VS" means that the match hasn't started. If its state
 * or its score is unknown, a dash stands there, which claims nothing.
 */
function useOutcome(match: ToldMatch): OutcomeProps {
  const place = useRef<HTMLSpanElement>(null)
  const latest = useLatestState(match, place)
  const { matchState, score, status } = latest
  const text = score ?? wordForScore(latest)
  return text
    ? { place, text, color: status?.color }
    : { place, text: matchState === 0 ? 'VS' : '–', isOpen: true }
}

/** Why a match that is over has no score. */
const wordForScore = ({ matchState, score, status }: LatestState): string | undefined =>
  !score && matchState !== undefined && isOver(matchState) ? status?.text : undefined

interface StateWordProps {
  match: ToldMatch
  /** The word that the reply has for the state of the match. */
  text?: string
  color?: string
}

/**
 * The state of a match in the server's word, or in the app's own word if the state has changed since the reply. Nothing
 * if that word stands between the teams already.
 */
export function StateWord({ match, text, color }: StateWordProps) {
  const latest = useLatestState(match)
  if (wordForScore(latest)) return null
  const word = latest.matchState === match.matchState ? { text, color } : latest.status
  return word?.text ? <span style={{ color: word.color }}>{word.text}</span> : null
}
