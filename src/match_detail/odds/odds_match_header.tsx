import { format } from 'date-fns'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import styles from './odds_match_header.module.css'

interface Side {
  readonly name: string
  /** The place in the table. */
  readonly place?: string
  /** The complete address; may be empty. Without one there is no room for it. */
  readonly picture?: string
  /** Nothing before the match. */
  readonly score?: number
}

export interface OddsMatch {
  readonly home: Side
  readonly away: Side
  /** Of the score. */
  readonly color?: string
  readonly halfTimeScore?: string
  readonly leagueName?: string
  readonly matchTime?: Date
}

/** Which match a page of odds is about. Its room is there before the match is known. */
export function OddsMatchHeader({ match }: { match: OddsMatch | undefined }) {
  if (!match) return <div className={styles.header} />
  const { home, away, color, halfTimeScore, leagueName, matchTime } = match
  const hasScore = home.score !== undefined && away.score !== undefined
  return (
    <div className={styles.header}>
      <TeamSide side={home} />
      <div className={styles.centre}>
        <b style={{ color }}>{hasScore ? `${home.score} : ${away.score}` : 'VS'}</b>
        {halfTimeScore && <span>{halfTimeScore}</span>}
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
