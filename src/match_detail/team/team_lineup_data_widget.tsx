/*
 * Shows a team's players in one table for each position. TeamLineup waits for the bloc's content
 * through ContentView and hands the positions to TeamLineupDataWidget, which can also be used
 * alone with positions already at hand. Currency, unit and the tap handler pass unchanged down to
 * Position, where the columns are built.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import type { TeamBloc } from '#/match_detail/team/team_bloc.ts'
import type { TeamPlayerModel, TeamPositionModel } from '#/match_detail/team/team_lineup.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './team_lineup_data_widget.module.css'

interface Props {
  positions: readonly TeamPositionModel[]
  currency: string
  /** The unit that is shown after each value. */
  unit: string
  /** Gives what a tap on a player does. For positions whose players have no pages, it gives nothing. */
  tapAt?: (position: TeamPositionModel) => ((player: TeamPlayerModel) => void) | undefined
}

interface LineupProps extends Omit<Props, 'positions'> {
  bloc: TeamBloc<readonly TeamPositionModel[]>
}

/** The tab of a team's page with its players. */
export function TeamLineup({ bloc, ...props }: LineupProps) {
  // Before the content arrives the length is undefined, which isn't 0, so loading isn't mistaken
  // for an empty lineup.
  const isEmpty = useSubject(bloc.content)?.length === 0
  return (
    <ContentView bloc={bloc} isFixed isEmpty={isEmpty}>
      {(positions) => <TeamLineupDataWidget positions={positions} {...props} />}
    </ContentView>
  )
}

/** The players of a team, grouped by position. */
export const TeamLineupDataWidget = ({ positions, ...props }: Props) => (
  <div className={styles.positions}>
    {positions.map((position, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two positions may have the same name.
      <Position key={index} position={position} {...props} />
    ))}
  </div>
)

function Position({
  position,
  currency,
  unit,
  tapAt,
}: Omit<Props, 'positions'> & { position: TeamPositionModel }) {
  const texts = useTexts(teamTexts)
  // The columns depend on the position because its name is the title of the first one. `tapAt`
  // isn't used in them, so a new handler on each render doesn't rebuild them.
  const columns = useMemo(
    (): readonly Column<TeamPlayerModel>[] => [
      {
        title: <SectionHeader>{position.name}</SectionHeader>,
        share: 5,
        isName: true,
        cell: (player) => <Player player={player} />,
      },
      {
        title: texts.maDeTeamLineupTitleOfAge,
        share: 2,
        // An age of 0 counts as unknown, just like a missing one.
        cell: ({ age }) => (age ? `${age}${texts.maDeTeamLineupAge}` : '-'),
      },
      { title: texts.maDeTeamLineupTitleOfCountry, share: 3, cell: ({ country }) => country },
      {
        title: `${texts.maDeTeamLineupTitleOfWorth}(${currency})`,
        share: 3,
        // The number is only for the test; the server's own text is shown. With the unit "万",
        // "120" gives "120万", while "0" or a text that yields no integer gives "-".
        cell: ({ expectedValue }) =>
          (toIntOrNull(expectedValue) ?? 0) > 0 ? `${expectedValue}${unit}` : '-',
      },
    ],
    [position, texts, currency, unit],
  )
  // Rows are keyed by index, so players without a distinct id or name don't clash. If `tapAt` is
  // missing or gives nothing for this position, the table gets no tap handler.
  return (
    <DataTable
      columns={columns}
      rows={position.players}
      rowKey={(_, index) => index}
      rowHeight={40}
      onRowTap={tapAt?.(position)}
    />
  )
}

/**
 * The comparison with 0 matters: `number &&` alone would make React print a 0 for players without
 * a shirt number.
 */
const Player = ({ player: { number, name } }: { player: TeamPlayerModel }) => (
  <span className={styles.player}>
    {number > 0 && <span className={styles.number}>{number}</span>}
    <NameCell>{name}</NameCell>
  </span>
)
