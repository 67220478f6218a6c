import { format } from 'date-fns'
import type { ReactNode } from 'react'
import { matchInWords } from '#/match/helper/match_in_words.ts'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import type { Team } from '#/match_detail/scoreboard/team.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './scoreboard.module.css'

interface Props {
  home: Team
  away: Team
  /** Texts that tell which team is at home and which is away. */
  marks?: readonly [home: string, away: string]
  homeScore?: number
  awayScore?: number
  /** The colour of the scores. */
  color?: string
  /** The state of the match, such as its minute. Without it, "VS" is shown. */
  state?: ReactNode
  halfTimeScore?: string
  matchTime: Date
  /** Shown after the time. */
  addedTime?: ReactNode
  /** The last line. It also spans the space below the teams, because it can be long. */
  note?: ReactNode
}

/** The unfolded header of a match in either sport. It stands on a dark picture. */
export function Scoreboard({ home, away, marks, homeScore, awayScore, color, state, ...lines }: Props) {
  // Screen readers say the whole score in place of its first part.
  const words = { role: 'img', 'aria-label': matchInWords(home.name, away.name, homeScore, awayScore) }
  return (
    <div className={styles.board}>
      <TeamSide team={home} mark={marks?.[0]} />
      <div className={styles.centre}>
        <div className={styles.score}>
          {homeScore !== undefined && (
            <b {...words} style={{ color }}>
              {homeScore}
            </b>
          )}
          {state ? <span className={styles.state}>{state}</span> : <b {...words}>VS</b>}
          {awayScore !== undefined && (
            <b aria-hidden="true" style={{ color }}>
              {awayScore}
            </b>
          )}
        </div>
        {lines.halfTimeScore && <span>{lines.halfTimeScore}</span>}
        <span className={styles.line}>
          {format(lines.matchTime, 'MM-dd HH:mm')}
          {lines.addedTime}
        </span>
      </div>
      <TeamSide team={away} mark={marks?.[1]} />
      {lines.note && <span className={`${styles.line} ${styles.note}`}>{lines.note}</span>}
    </div>
  )
}

function TeamSide({ team: { name, place, picture, page }, mark }: { team: Team; mark?: string }) {
  const text = place ? `${name}[${place}]` : name
  return (
    <div className={styles.side}>
      {mark && <span className={styles.mark}>{mark}</span>}
      <PageLink page={page} className={styles.team}>
        <TeamPicture address={picture} size={40} />
        <span className={styles.name} style={{ '--ems': emsOf(text) }}>
          {text}
        </span>
      </PageLink>
    </div>
  )
}
