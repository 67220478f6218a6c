import type { ReactNode } from 'react'
import type { VsDataTeam } from '#/match_detail/analysis/vs_data_model.ts'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import styles from './team_name.module.css'

interface Props {
  children: string
  color?: string
  /** In a row that has room for three lines. */
  isTall?: boolean
}

/** Or that of a league, in a cell of a table; cut off where it is too long. */
export const TeamName = ({ children, color, isTall }: Props) => (
  <span className={styles.name} style={{ color }} data-tall={isTall}>
    {children}
  </span>
)

interface PlayedProps {
  team: VsDataTeam
  other: VsDataTeam
  /** Whose matches these are. */
  ownId: number
  period?: MatchStateKind
  isTall?: boolean
}

/** Of one side in a played match: the team whose matches are told has the colour of its result. */
export const PlayedTeamName = ({ team, other, ownId, period = MatchStateKind.full, isTall }: PlayedProps) => (
  <TeamName
    color={
      team.id === ownId
        ? MatchDetailHelper.getResultColorByScore(team.scores[period], other.scores[period])
        : undefined
    }
    isTall={isTall}
  >
    {team.name}
  </TeamName>
)

/** Over what a section shows of one team. */
export const TeamTitleBar = ({ children }: { children: ReactNode }) => (
  <h3 className={styles.bar}>{children}</h3>
)
