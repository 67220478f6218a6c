/*
 * Shows the player ranking of a league as a striped table, with a menu for the kind of figure. A
 * choice in the menu goes into the bloc's `playerStatisticsType`, which the bloc reads for its
 * next request; the reply comes back as the content that `Ranking` draws. The columns aren't fixed
 * in code but follow from the headers and cells of the reply.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { useOpenTeam } from '#/match_database/league/use_open_team.ts'
import { basketballDatabase } from '#/match_database_basketball/basketball_database.ts'
import { basketballFiguresTexts } from '#/match_database_basketball/intl/basketball_figures_texts.ts'
import { LeaguePlayerStatisticsBloc } from '#/match_database_basketball/league/league_player_statistics_bloc.ts'
import {
  type LeaguePlayerStatisticsModel,
  type LeaguePlayerTechModel,
  PlayerStatisticsType,
} from '#/match_database_basketball/league/player_statistics.ts'
import { SeasonPeriodTab } from '#/match_database_basketball/league/season_period_tab.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './league_player_statistics_widget.module.css'

/** The figures that can be chosen, in the order of the menu. */
const typeNames = new Map([
  [PlayerStatisticsType.points, 'maDaBaLeaguePlayerStatisticsTypePoints'],
  [PlayerStatisticsType.shoot, 'maDaBaLeaguePlayerStatisticsTypeShoot'],
  [PlayerStatisticsType.threePoint, 'maDaBaLeaguePlayerStatisticsTypeThreePoint'],
  [PlayerStatisticsType.freePoint, 'maDaBaLeaguePlayerStatisticsTypeFreePoint'],
  [PlayerStatisticsType.rebounds, 'maDaBaLeaguePlayerStatisticsTypeRebounds'],
  [PlayerStatisticsType.assists, 'maDaBaLeaguePlayerStatisticsTypeAssists'],
  [PlayerStatisticsType.blocks, 'maDaBaLeaguePlayerStatisticsTypeBlocks'],
  [PlayerStatisticsType.steals, 'maDaBaLeaguePlayerStatisticsTypeSteals'],
  [PlayerStatisticsType.turnovers, 'maDaBaLeaguePlayerStatisticsTypeTurnovers'],
  [PlayerStatisticsType.fouls, 'maDaBaLeaguePlayerStatisticsTypeFouls'],
  [PlayerStatisticsType.doubleDouble, 'maDaBaLeaguePlayerStatisticsTypeDoubleDouble'],
  [PlayerStatisticsType.tripleDouble, 'maDaBaLeaguePlayerStatisticsTypeTribleDouble'],
] as const)
/**
 * Made once from the keys of the map. A map keeps the order of insertion, so moving an entry in
 * `typeNames` moves it in the menu, and each option is sure to have a name there.
 */
const types = [...typeNames.keys()]

/** The tab with the best players of a league in one kind of figure. */
export function LeaguePlayerStatisticsWidget(props: LeagueTabProps) {
  const texts = useTexts(basketballFiguresTexts)
  const bloc = useBloc((it) => new LeaguePlayerStatisticsBloc(it, props))
  // A reply counts as having rows only if it has headers as well as players.
  return (
    <SeasonPeriodTab
      bloc={bloc}
      barEnd={
        <DropDownButton
          options={types}
          selected={useSubject(bloc.playerStatisticsType)}
          titleOf={(type) => texts[typeNames.get(type)!]}
          onChosen={(type) => bloc.playerStatisticsType.next(type)}
        />
      }
      hasRows={({ headerList, playerTechList }) => headerList.length > 0 && playerTechList.length > 0}
    >
      {(content) => <Ranking content={content} />}
    </SeasonPeriodTab>
  )
}

/**
 * Builds one column for each position in the data, since the cells of a player are a plain list
 * without names.
 */
function Ranking({ content: { headerList, playerTechList } }: { content: LeaguePlayerStatisticsModel }) {
  const openTeam = useOpenTeam(basketballDatabase)
  const columns = useMemo(() => {
    // The longest of the header and the rows decides, so no cell is cut off. With 5 headers and a
    // row of 6 cells there are 6 columns, the last one without a title. A shorter row gives
    // undefined for the places it lacks.
    const count = Math.max(headerList.length, ...playerTechList.map(({ dataList }) => dataList.length))
    return Array.from(
      { length: count },
      (_, index): Column<LeaguePlayerTechModel> => ({
        title: headerList[index],
        // Position ties a cell to its header: both are read with the same index.
        cell: ({ dataList }) => dataList[index],
        hasTwoLines: true,
        // The second column has the team.
        onTap: index === 1 ? openTeam : undefined,
      }),
    )
  }, [headerList, playerTechList, openTeam])
  // Rows are keyed by their place in the ranking, so the key says nothing about which player is
  // shown there.
  return (
    <DataTable
      columns={columns}
      rows={playerTechList}
      rowKey={(_, index) => index}
      rowHeight={34}
      isStriped
      keepsHead
      className={styles.table}
    />
  )
}
