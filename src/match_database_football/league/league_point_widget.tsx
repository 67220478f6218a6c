/*
 * Shows the standings of a league below a bar that chooses the kind of points and the stage. The
 * bloc loads the content for these choices, which becomes one table or one per conference, then a
 * legend of the colours and the rules if there are some. Places don't come with the teams: they
 * are counted here from the order of the reply, after the split into conferences. One definition
 * of the columns serves the page's header and all tables.
 */
import { Fragment, useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { ChoiceBar } from '#/match_database/league/choice_bar.tsx'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { TablePage, TableRows } from '#/match_database/league/table_page.tsx'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { useOpenTeam } from '#/match_database/league/use_open_team.ts'
import { footballDatabase } from '#/match_database_football/football_database.ts'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import {
  type LeaguePointsContentModel,
  LeaguePointsType,
  type QualifyExplainModel,
  type TeamPointsModel,
} from '#/match_database_football/league/league_points.ts'
import { LeaguePointsBloc } from '#/match_database_football/league/league_points_bloc.ts'
import { LeagueRule } from '#/match_database_football/league/league_rule.tsx'
import { SegmentBar } from '#/match_database_football/league/segment_bar.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './league_point_widget.module.css'

const { all, half, home, away } = LeaguePointsType

/** The tab with the standings of a league. */
export function LeaguePointWidget(props: LeagueTabProps) {
  const texts = useTexts(footballLeagueTexts)
  const bloc = useBloc((it) => new LeaguePointsBloc(it, props))
  const table = usePointsTable()
  const titles = {
    [all]: texts.maDaFoLeaguePointSegmentTotalPoints,
    [half]: texts.maDaFoLeaguePointSegmentHalfPoints,
    [home]: texts.maDaFoLeaguePointSegmentHomePoints,
    [away]: texts.maDaFoLeaguePointSegmentAwayPoints,
  }
  // `useSubject` is called inside this JSX, which is fine as long as the bar is built in each
  // render. Don't move it behind a condition, since React needs the same hooks in the same order.
  const bar = (
    <>
      <SegmentBar
        segments={[all, half, home, away]}
        choice={bloc.pointsType}
        titleBuilder={(type) => titles[type]}
      />
      <ChoiceBar>
        <DropDownButton
          {...useSubject(bloc.subLeague.offer)}
          titleOf={({ name }) => name}
          onChosen={bloc.subLeague.choose}
        />
      </ChoiceBar>
    </>
  )
  // Unlike the other tabs, this one passes no `isEmpty`. A reply without teams can still have a
  // legend or rules, so `Tables` shows the empty state in its own spot and the rest stays visible.
  return (
    <TablePage bar={bar} columns={table.columns}>
      <ContentView bloc={bloc} isFixed isRenewed>
        {(content) => (
          <>
            <Tables content={content} table={table} />
            {content.qualifyExplains.length > 0 && <QualifyExplain explains={content.qualifyExplains} />}
            {content.rule && <LeagueRule rule={content.rule} />}
          </>
        )}
      </ContentView>
    </TablePage>
  )
}

interface PlacedTeam extends TeamPointsModel {
  /** The team's place in its own conference. */
  readonly place: number
}

/**
 * The number columns, in order. With the place and the team name before them they make nine
 * columns, and the titles have to follow the same order.
 */
const figures = ['total', 'win', 'draw', 'loss', 'getScore', 'lossScore', 'points'] as const

function usePointsTable(): TableProps<PlacedTeam> {
  const { maDaFoLeaguePointHeaderItemNames: titles } = useTexts(footballLeagueTexts)
  const openTeam = useOpenTeam(footballDatabase)
  return useMemo(
    () => ({
      columns: withTitles<PlacedTeam>(
        titles,
        [
          {
            width: 30,
            // The colour goes to the stylesheet as the custom property `--quality`, because a
            // class in a CSS module can't know a value that comes with the data.
            cell: ({ place, color }) => (
              <span className={styles.place} style={{ '--quality': leagueColorOf(color) }}>
                {place}
              </span>
            ),
            // Teams without a colour pass undefined to `leagueColorOf`, here and in the cell
            // above.
            backgroundOf: ({ color }) => leagueColorOf(color),
          },
          { cell: ({ teamName }) => teamName, hasTwoLines: true, onTap: openTeam },
          ...figures.map((name) => ({ width: 30, cell: (team: PlacedTeam) => team[name] })),
        ],
        '$$',
      ),
      rowKey: ({ teamId }) => teamId,
      rowHeight: 34,
      isStriped: true,
      // Undefined for a team without a note, because the model turns empty notes into undefined.
      noteOf: ({ explain }) => explain,
    }),
    [titles, openTeam],
  )
}

interface TablesProps {
  content: LeaguePointsContentModel
  table: TableProps<PlacedTeam>
}

/** One table for each conference, or a single table for all teams. */
function Tables({ content, table }: TablesProps) {
  // Splits and numbers the teams again only when a new content object arrives. The hook has to
  // stay above the early return, or the number of hooks would differ between an empty and a filled
  // table.
  const tables = useMemo(() => tablesOf(content), [content])
  if (content.teamPoints.length === 0) return <EmptyLayout state={new Empty()} />
  return tables.map(({ key, name, teams }) => (
    <section key={key}>
      {name && <h2 className={styles.conference}>{name}</h2>}
      <TableRows {...table} rows={teams} />
    </section>
  ))
}

/**
 * Example: if the reply has A in conference 1, B in 2 and C in 1, the first table shows A at place
 * 1 and C at 2, and the second shows B at 1. Tables follow the order of `conferenceNames`, and a
 * team whose conference isn't among them is in no table.
 */
function tablesOf({ conferenceNames, teamPoints }: LeaguePointsContentModel) {
  // Relies on teams that are already sorted. Teams with equal points still get different places,
  // one after the other.
  const placed = (teams: readonly TeamPointsModel[]) =>
    teams.map((team, index): PlacedTeam => ({ ...team, place: index + 1 }))
  // Without a name the section gets no heading. The key only has to be constant, as there is a
  // single section.
  if (conferenceNames.length === 0) return [{ key: 0, name: undefined, teams: placed(teamPoints) }]
  return conferenceNames.map(({ key, value }) => ({
    key,
    name: value,
    teams: placed(teamPoints.filter(({ conference }) => conference === key)),
  }))
}

/**
 * Keeps the order of the reply and puts a comma before each entry but the first, so three entries
 * have two commas.
 */
function QualifyExplain({ explains }: { explains: readonly QualifyExplainModel[] }) {
  const { maDaFoLeaguePointQualifyExplainPrefix: prefix } = useTexts(footballLeagueTexts)
  return (
    <p className={styles.explains}>
      {`${prefix}: `}
      {explains.map(({ color, name }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two entries may have the same colour or the same name.
        <Fragment key={index}>
          {index > 0 && ', '}
          <span className={styles.quality} style={{ background: leagueColorOf(color) }} />
          {name}
        </Fragment>
      ))}
    </p>
  )
}
