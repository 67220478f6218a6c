/*
 * Shows the schedule of a league as a list of sections with a header above each group of matches.
 * The bloc's content has either months or play-offs, and `Month` or `Series` turns it into
 * sections accordingly. Both hand these to `Matches`, which draws each match as a small table of
 * its own. The menus for stage and month write to the bloc, which then loads the new content.
 */
import { type ReactNode, useMemo } from 'react'
import { ITimeService } from '#/core/contract/time_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { WeekdayHelper } from '#/match/helper/weekday_helper.ts'
import { matchTexts } from '#/match/intl/match_texts.ts'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import type {
  LeaguePlayoffProgressGroupInfoModel,
  LeagueScheduleContentModel,
} from '#/match_database_basketball/league/league_schedule.ts'
import { LeagueScheduleBloc } from '#/match_database_basketball/league/league_schedule_bloc.ts'
import { daysOf, firstDayToCome } from '#/match_database_basketball/league/schedule_days.ts'
import { SeasonPeriodTab } from '#/match_database_basketball/league/season_period_tab.tsx'
import { useScheduleTable } from '#/match_database_basketball/league/use_schedule_table.tsx'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import type { ListSection } from '#/ui/view_kit/list/section_lines.ts'
import { SectionList } from '#/ui/view_kit/list/section_list.tsx'
import styles from './league_schedule_widget.module.css'

/** The tab with the matches of a league. They are grouped by day, and in the play-offs by series. */
export function LeagueScheduleWidget(props: LeagueTabProps) {
  const bloc = useBloc((it) => new LeagueScheduleBloc(it, props))
  // Both menus are always rendered, but only one can have options, because stages exist in the
  // play-offs and months outside them. For `hasRows`, the play-offs count series and not matches.
  return (
    <SeasonPeriodTab
      bloc={bloc}
      barEnd={
        <>
          <DropDownButton
            {...useSubject(bloc.playoffProgressItem.offer)}
            titleOf={({ name }) => name}
            onChosen={bloc.playoffProgressItem.choose}
          />
          <DropDownButton
            {...useSubject(bloc.month.offer)}
            titleOf={({ month }) => month}
            onChosen={bloc.month.choose}
          />
        </>
      }
      hasRows={({ monthProgress, playoffProgress }) =>
        [monthProgress?.matchList, playoffProgress?.groupList].some((list) => list && list.length > 0)
      }
    >
      {({ monthProgress, playoffProgress }) =>
        playoffProgress ? (
          <Series {...playoffProgress} />
        ) : (
          monthProgress && <Month matches={monthProgress.matchList} />
        )
      }
    </SeasonPeriodTab>
  )
}

/** The matches of one month. The present month opens at the first day that still has a match to come. */
function Month({ matches }: { matches: readonly BasketballMatchModel[] }) {
  const texts = useTexts(matchTexts)
  const time = useService(ITimeService)
  // Kept between renders, as the sections below depend on this very list and would otherwise be
  // built anew each time.
  const days = useMemo(() => daysOf(matches), [matches])
  const sections = useMemo(
    () =>
      days.map(({ date, matches }) => {
        const weekday = WeekdayHelper.getText(texts, new Date(date))
        return {
          header: <Header>{`${date} ${texts.maWeekdayLongPrefix}${weekday}`}</Header>,
          rows: matches,
        }
      }),
    [days, texts],
  )
  // The current time is read here and not in the memo, so the opening day follows the clock. A
  // month that is already past opens at its first day, even if some of its matches were never
  // played.
  return <Matches sections={sections} firstInSight={firstDayToCome(days, time.now())} />
}

/**
 * One section for each series, in the order of the reply and without a day to open at.
 */
function Series({ itemList, groupList }: NonNullable<LeagueScheduleContentModel['playoffProgress']>) {
  const sections = useMemo(() => {
    const stage = itemList.find(({ isSelected }) => isSelected)
    // The text between the two wins is the length of a series in the selected stage: with 7 it
    // reads `甲4(7)2乙`. Without a selected stage it is a dash.
    const between = stage ? `(${stage.number})` : '-'
    // While the teams are unknown the header stays but is empty, which still sets the series apart
    // from the one before.
    return groupList.map(({ info, matchList }) => ({
      header: <Header>{info && <Score info={info} between={between} />}</Header>,
      rows: matchList,
    }))
  }, [itemList, groupList])
  return <Matches sections={sections} />
}

const Header = ({ children }: { children: ReactNode }) => <h2 className={styles.header}>{children}</h2>

/**
 * Each side compares with a strict `>`, so 4 to 2 marks the first team alone and 2 to 2 marks
 * neither.
 */
function Score({ info, between }: { info: LeaguePlayoffProgressGroupInfoModel; between: string }) {
  const { firstTeamName, secondTeamName, firstTeamWins, secondTeamWins } = info
  return (
    <>
      <span className={styles.team}>{firstTeamName}</span>
      <span className={styles.wins} data-leads={firstTeamWins > secondTeamWins}>
        {firstTeamWins}
      </span>
      {between}
      <span className={styles.wins} data-leads={secondTeamWins > firstTeamWins}>
        {secondTeamWins}
      </span>
      <span className={styles.team}>{secondTeamName}</span>
    </>
  )
}

interface MatchesProps {
  sections: readonly ListSection<BasketballMatchModel>[]
  /**
   * The section to open at, as an index into `sections`; left out for the play-offs.
   */
  firstInSight?: number
}

function Matches(props: MatchesProps) {
  // The same columns, row height and tap handling as `useScheduleTable` gives to other tables;
  // only the frame around the rows differs here.
  const { columns, ...table } = useScheduleTable()
  // Each match is a table of its own, so titles left in the columns would recur at every match.
  // The copies are memoized to give all these tables the same columns between renders.
  const untitled = useMemo(() => columns.map((column) => ({ ...column, title: undefined })), [columns])
  // Since a table holds a single row, it can't stripe by itself. The index given by the list
  // chooses the class instead.
  return (
    <>
      <SectionList
        {...props}
        rowKey={table.rowKey}
        rowHeight={table.rowHeight}
        rowBuilder={(match, index) => (
          <DataTable
            columns={untitled}
            rows={[match]}
            rowKey={table.rowKey}
            onRowTap={table.onRowTap}
            className={index % 2 ? styles.stripedMatch : styles.match}
          />
        )}
      />
      <div className={styles.end} />
    </>
  )
}
