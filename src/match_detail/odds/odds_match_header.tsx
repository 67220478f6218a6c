import { format } from 'date-fns'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import styles from './odds_match_header.module.css'

interface Side {
  readonly name: string
  /** The team's place in the table. */
  readonly place?: string
  /** The whole address of the picture. Without one, or if it is empty, no room is kept for it. */
  readonly picture?: string
  /** Undefined before the match, and if it is off. */
  readonly score?: number
}

export interface OddsMatch {
  readonly home: Side
  readonly away: Side
  /** The status of the match as a word, and the colour of the score. Undefined before the match. */
  readonly status?: { readonly text: string; readonly color?: string }
  readonly halfTimeScore?: string
  readonly leagueName?: string
  readonly matchTime?: Date
}

/** The match that a page of odds is about. The header keeps its height until the match has loaded. */
export function OddsMatchHeader({ match }: { match: OddsMatch | undefined }) {
  if (!match) return <div className={styles.header} />
  const { home, away, status, halfTimeScore, leagueName, matchTime } = match
  const hasScore = home.score !== undefined && away.score !== undefined
  return (
    <div className={styles.header}>
      <TeamSide side={home} />
      <div className={styles.centre}>
        <b style={{ color: status?.color }}>
          {hasScore ? `${home.score} : ${away.score}` : (status?.text ?? 'VS')}
        </b>
        {hasScore && halfTimeScore && <span>{halfTimeScore}</span>}
        {matchTime && (
          <span>
            {leagueName} <time className={styles.time}>{format(matchTime, 'MM-dd HH:mm')}</time>
          </span>
        )}
      </div>
      <TeamSide side={away} />
    </div>
  )
}

const TeamSide = ({ side: { name, place, picture } }: { side: Side }) => (
  <div className={styles.side}>
    {picture !== undefined && <TeamPicture address={picture} size={40} />}
    <span className={styles.name}>{place ? `${name}[${place}]` : name}</span>
  </div>
)
