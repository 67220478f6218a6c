/*
 * Shows two tabs of team results, one against the handicap and one against the goal line. Each tab
 * only defines its columns and names its request function; a common component then creates the
 * bloc, the bar that chooses the matches to count, and the table. The column titles come from the
 * texts, apart from the cells, so a change to the columns must go along with those texts in each
 * language.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { TablePage, TableRows } from '#/match_database/league/table_page.tsx'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { useOpenTeam } from '#/match_database/league/use_open_team.ts'
import { footballDatabase } from '#/match_database_football/football_database.ts'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import { type GetLineRecords, LeagueLineBloc } from '#/match_database_football/league/league_line_bloc.ts'
import {
  getTeamLetGoalList,
  getTeamOverUnderList,
  LeagueLineType,
  type TeamLetGoalModel,
  type TeamOverUnderModel,
} from '#/match_database_football/league/line_records.ts'
import { SegmentBar } from '#/match_database_football/league/segment_bar.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './league_line_widgets.module.css'

/**
 * Nothing here multiplies by 100, so a share has to arrive as a percentage, such as 52.5 and not
 * 0.525.
 */
const percent = (share: number) => `${DoubleExt.formatFromFractionDigits(share, 1)}%`

/**
 * Rows are identified by team and not by position, so a team may stand only once in a table.
 */
const shared = { rowKey: ({ teamId }: { teamId: number }) => teamId, rowHeight: 34, isStriped: true }

/** The tab with the results of a league's teams against the handicap. */
export function LeagueLetGoalWidget(props: LeagueTabProps) {
  const { maDaFoLeagueLetGoalHeaderItemNames: titles } = useTexts(footballLeagueTexts)
  const openTeam = useOpenTeam(footballDatabase)
  // Keeps the same table object between renders until the titles or the tap handler change. New
  // titles, as after a change of language, build new columns.
  const table = useMemo(
    () => ({
      ...shared,
      columns: withTitles<TeamLetGoalModel>(
        titles,
        [
          { cell: ({ name }) => name, hasTwoLines: true },
          ...(['total', 'win', 'zou', 'loss', 'net'] as const).map((figure) => ({
            width: 35,
            // The order of the names above is the order of the columns. Because of `as const` they
            // stay literal types, so a name that the model lacks doesn't compile.
            cell: (team: TeamLetGoalModel) => team[figure],
          })),
          { width: 55, cell: ({ winScale }) => percent(winScale) },
        ],
        '$$',
      ),
      onRowTap: openTeam,
    }),
    [titles, openTeam],
  )
  return <LeagueLineWidget {...props} getLineRecords={getTeamLetGoalList} table={table} />
}

/** The tab that shows how often the number of goals in each team's matches was over the line. */
export function LeagueOverUnderWidget(props: LeagueTabProps) {
  const { maDaFoLeagueOverUnderHeaderItemNames: titles } = useTexts(footballLeagueTexts)
  const openTeam = useOpenTeam(footballDatabase)
  // Here the tap handler belongs to the name column, whereas the handicap table gives it to the
  // whole row.
  const table = useMemo(
    () => ({
      ...shared,
      columns: withTitles<TeamOverUnderModel>(
        titles,
        [
          { cell: ({ name }) => name, hasTwoLines: true, onTap: openTeam },
          ...(['total', 'over', 'zou', 'under'] as const).map((figure) => ({
            width: 30,
            cell: (team: TeamOverUnderModel) => team[figure],
          })),
          ...(['overScale', 'zouScale', 'underScale'] as const).map((share) => ({
            width: 50,
            // The shares stand in the same order as their counts: over, zou, under. Whoever
            // reorders one list should reorder the other.
            cell: (team: TeamOverUnderModel) => percent(team[share]),
          })),
        ],
        '$$',
      ),
    }),
    [titles, openTeam],
  )
  return <LeagueLineWidget {...props} getLineRecords={getTeamOverUnderList} table={table} />
}

interface Props<Team> extends LeagueTabProps {
  getLineRecords: GetLineRecords<Team>
  table: TableProps<Team>
}

/**
 * The type parameter ties the request to the columns, so the rows of one tab can't be passed to
 * the table of the other.
 */
function LeagueLineWidget<Team>({ getLineRecords, table, ...props }: Props<Team>) {
  const texts = useTexts(footballLeagueTexts)
  const bloc = useBloc((it) => new LeagueLineBloc(it, props, getLineRecords))
  // The keys are the values of `LeagueLineType`, which the bar lists in their order of
  // declaration. A new value needs a title here as well.
  const titles = {
    all: texts.maDaFoLeagueSegmentTotal,
    home: texts.maDaFoLeagueSegmentHome,
    away: texts.maDaFoLeagueSegmentAway,
  }
  const bar = (
    <SegmentBar
      segments={Object.values(LeagueLineType)}
      choice={bloc.type}
      titleBuilder={(type) => titles[type]}
      className={styles.segments}
    />
  )
  // Until content has loaded, its length is undefined and not 0, so the view doesn't count as
  // empty while it waits for the first reply.
  return (
    <TablePage bar={bar} columns={table.columns}>
      <ContentView bloc={bloc} isFixed isRenewed isEmpty={useSubject(bloc.content)?.length === 0}>
        {(teams) => <TableRows {...table} rows={teams} />}
      </ContentView>
    </TablePage>
  )
}
