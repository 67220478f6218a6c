import type { VsDataTeam } from '#/match_detail/analysis/vs_data_model.ts'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import { emsOf, isForOneLine } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './name_cell.module.css'

interface Props {
  children: string
  color?: string
  /** For rows with room for three lines of text. */
  isTall?: boolean
}

/** The name of a team or a league in a cell of a table. A name that is too long is cut off. */
export const NameCell = ({ children, color, isTall }: Props) => {
  return (
    <span className={styles.room}>
      <span
        className={styles.name}
        style={{ color, '--ems': isForOneLine(children) ? emsOf(children) : undefined }}
        data-tall={isTall}
      >
        {children}
      </span>
    </span>
  )
}

interface PlayedProps {
  team: VsDataTeam
  other: VsDataTeam
  /** The team whose matches the table shows. */
  ownId: number
  period?: MatchStateKind
  isTall?: boolean
}

/**
 * The name of one side of a played match. If it is the team whose matches are shown, the name has the colour of its
 * result.
 */
export const PlayedTeamName = ({ team, other, ownId, period = MatchStateKind.full, isTall }: PlayedProps) => (
  <NameCell
    color={
      team.id === ownId
        ? MatchDetailHelper.getResultColorByScore(team.scores[period], other.scores[period])
        : undefined
    }
    isTall={isTall}
  >
    {team.name}
  </NameCell>
)
