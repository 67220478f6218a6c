/*
 * Shows the team figures of a league as a table that can be sorted, inside the tab that offers the
 * season periods. The bloc loads the content, `SeasonPeriodTab` hands it to the render function,
 * and the rows are sorted there on each render. The sorting is state of this widget and not of the
 * bloc, so a change of it needs no new request.
 */
import { useMemo, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { useOpenTeam } from '#/match_database/league/use_open_team.ts'
import { basketballDatabase } from '#/match_database_basketball/basketball_database.ts'
import { basketballFiguresTexts } from '#/match_database_basketball/intl/basketball_figures_texts.ts'
import { LeagueTeamStatisticsBloc } from '#/match_database_basketball/league/league_team_statistics_bloc.ts'
import { SeasonPeriodTab } from '#/match_database_basketball/league/season_period_tab.tsx'
import { type LeagueTeamTechModel, sortTeams } from '#/match_database_basketball/league/team_statistics.ts'
import { type Column, DataTable, type Sorting } from '#/ui/view_kit/list/data_table.tsx'
import styles from './league_team_statistics_widget.module.css'

/** The columns that don't scroll: the team's name and its number of matches. */
const fixedColumns = 2

/**
 * Columns count from 0, so 2 is the third title, the first that scrolls and the first that can be
 * sorted.
 */
const mostPointsFirst: Sorting = { column: 2, isAscending: false }

/** The tab with the teams' average figures for a match. */
export function LeagueTeamStatisticsWidget(props: LeagueTabProps) {
  const texts = useTexts(basketballFiguresTexts)
  const bloc = useBloc((it) => new LeagueTeamStatisticsBloc(it, props))
  const openTeam = useOpenTeam(basketballDatabase)
  const [sorting, setSorting] = useState(mostPointsFirst)
  // A title and its cell are matched by index alone: the titles in the text must stand in the
  // order of the fields in a record. The widths are 80 for index 0, 45 for index 1 and 76 from
  // index 2 on.
  const columns = useMemo(
    () =>
      texts.maDaBaLeagueTeamTechHeaderItemNames.split('$$').map(
        (title, index): Column<LeagueTeamTechModel> => ({
          title,
          width: [80, 45][index] ?? 76,
          cell: ({ dataList }) => dataList[index],
          hasTwoLines: index === 0,
          isSortable: index >= fixedColumns,
          onTap: index === 0 ? openTeam : undefined,
        }),
      ),
    [texts, openTeam],
  )
  return (
    <SeasonPeriodTab
      bloc={bloc}
      barEnd={texts.maDaBaLeagueTeamTechDragTips}
      hasRows={({ teamTechList }) => teamTechList.length > 0}
    >
      {({ teamTechList }) => (
        <DataTable
          columns={columns}
          rows={sortTeams(teamTechList, sorting)}
          rowKey={({ teamId }) => teamId}
          fixedColumns={fixedColumns}
          sorting={sorting}
          onSort={setSorting}
          isStriped
          keepsHead
          className={styles.table}
        />
      )}
    </SeasonPeriodTab>
  )
}
