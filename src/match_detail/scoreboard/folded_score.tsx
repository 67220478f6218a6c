import type { ReactNode } from 'react'
import { matchInWords } from '#/match/helper/match_in_words.ts'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import type { Team } from '#/match_detail/scoreboard/team.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './folded_score.module.css'

interface Props {
  home: Team
  away: Team
  homeScore?: number
  awayScore?: number
  /** The state of the match, such as its minute. */
  state: ReactNode
  /** Shown next to the teams, towards the edges of the screen. */
  homeFigures?: ReactNode
  awayFigures?: ReactNode
}

/** The match in one line, for the page's bar when the header is folded. */
export const FoldedScore = ({ home, away, homeScore, awayScore, state, ...figures }: Props) => (
  <div className={styles.line}>
    {figures.homeFigures}
    <PageLink page={home.page} isRepeated>
      <TeamPicture address={home.picture} size={23} />
    </PageLink>
    {/* Screen readers say the whole score here. */}
    <b
      className={styles.score}
      role="img"
      aria-label={matchInWords(home.name, away.name, homeScore, awayScore)}
    >
      {homeScore}
    </b>
    <span className={styles.state}>{state}</span>
    <b className={styles.score} aria-hidden="true">
      {awayScore}
    </b>
    <PageLink page={away.page} isRepeated>
      <TeamPicture address={away.picture} size={23} />
    </PageLink>
    {figures.awayFigures}
  </div>
)
