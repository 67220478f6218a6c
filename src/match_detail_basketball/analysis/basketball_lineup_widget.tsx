/*
 * Shows a team's expected players in two columns, starters and reserves. The two lists of the
 * message are joined by position into pairs, and each pair is a row. hasLineup uses the same pairs
 * to tell whether there is anything to show, so the check and the table can't disagree about rows.
 */
import { isFieldSet } from '@bufbuild/protobuf'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { TeamTable } from '#/match_detail/analysis/team_table.tsx'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import {
  type VqLineup,
  type VqLineup_VqLineupPlayer,
  VqLineup_VqLineupPlayerSchema,
  type VqLineup_VqTeamLineupPlayers,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import type { Column } from '#/ui/view_kit/list/data_table.tsx'
import styles from './basketball_lineup_widget.module.css'

/** A row of the table: a starting player, with a reserve beside them. */
type Pair = readonly [VqLineup_VqLineupPlayer | undefined, VqLineup_VqLineupPlayer | undefined]

/**
 * The longer list sets the number of rows, and the shorter one leaves undefined in its place. One
 * starter and three reserves give three rows, the last two without a starter. convertOnce keeps
 * the result for a message, so asking again in hasLineup or on a later render gives the same rows.
 */
const toPairs = convertOnce(
  ({ regularPlayers, backupPlayers }: VqLineup_VqTeamLineupPlayers): readonly Pair[] =>
    Array.from({ length: Math.max(regularPlayers.length, backupPlayers.length) }, (_, index) => [
      regularPlayers[index],
      backupPlayers[index],
    ]),
)

/**
 * A lineup with just a team name has no pairs and doesn't count.
 */
export const hasLineup = ({ homeLineup, awayLineup }: VqLineup): boolean =>
  [homeLineup, awayLineup].some((team) => team && toPairs(team).length > 0)

interface Props {
  teamPlayers: VqLineup_VqTeamLineupPlayers | undefined
  team: AnalysisTeam
}

/** The players who are expected to play for a team. */
export function BasketballLineupWidget({ teamPlayers, team }: Props) {
  const { maDeBaAnalysisLineupSubTitleRegular: regular, maDeBaAnalysisLineupSubTitleBackup: backup } =
    useTexts(basketballAnalysisTexts)
  // Each column takes its own half of the pair. An undefined player leaves the cell empty.
  const columns = useMemo(
    (): readonly Column<Pair>[] => [
      { title: regular, cell: ([player]) => player && <Player player={player} /> },
      { title: backup, cell: ([, player]) => player && <Player player={player} /> },
    ],
    [regular, backup],
  )
  // An empty teamName falls back to the match's name for the team too, hence the || operator.
  return (
    <TeamTable
      name={teamPlayers?.teamName || team.name}
      columns={columns}
      rows={teamPlayers ? toPairs(teamPlayers) : []}
    />
  )
}

/**
 * The field's descriptor, which isFieldSet needs to tell a number that was sent as 0 from one that
 * wasn't sent.
 */
const { number } = VqLineup_VqLineupPlayerSchema.field

/** Whether the player has a number. Some players wear 0, others have no number yet. */
const hasNumber = (player: VqLineup_VqLineupPlayer) => isFieldSet(player, number) && player.number >= 0

/**
 * The first span stays even without a number, so position and name remain the second and third
 * elements. Since hasNumber gives a boolean, a player who wears 0 gets a visible 0: React draws
 * the number 0 but not false.
 */
const Player = ({ player }: { player: VqLineup_VqLineupPlayer }) => (
  <span className={styles.player}>
    <span>{hasNumber(player) && player.number}</span>
    <span>{player.position}</span>
    <span className={styles.name}>{player.name}</span>
  </span>
)
