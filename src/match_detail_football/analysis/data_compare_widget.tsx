/*
 * Compares the two teams' last matches in a table and offers the controls for it. Both components
 * get the same `FootballTableFilters`, which is their only link: the table subscribes to the
 * choices that the controls are given. The home and away choice picks one of the two lists in the
 * message, and the number of matches then picks the figures within that list.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { average, count, percentage } from '#/match_detail/analysis/figure_columns.ts'
import { FilterBox, FilterSwitch } from '#/match_detail/analysis/filter_controls.tsx'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import {
  DataCompareType,
  type FootballTableFilters,
} from '#/match_detail_football/analysis/football_table_filters.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'
import type { VqConstract, VqConstract_VqConstractData } from '#/match_detail_football/protos/analysis_pb.ts'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import styles from './data_compare_widget.module.css'

/** The controls that choose how many matches are compared, and which. */
export function DataCompareControls({ filters }: { filters: FootballTableFilters }) {
  const texts = useTexts(footballAnalysisTexts)
  return (
    <div className={styles.controls}>
      <FilterSwitch
        label={useTexts(footballSectionTexts).maDeFoAnalysisDataCompareTitle}
        choice={filters.dataCompareLast}
        choices={[
          [DataCompareType.near5, texts.maDeFoAnalysisDataCompareTypeNear5],
          [DataCompareType.near10, texts.maDeFoAnalysisDataCompareTypeNear10],
          [DataCompareType.near15, texts.maDeFoAnalysisDataCompareTypeNear15],
        ]}
      />
      <FilterBox title={texts.maDeFoAnalysisDataCompareIsSameAway} choice={filters.dataCompareSameHomeAway} />
    </div>
  )
}

/**
 * One row of the table. The message keeps the name with the team and not with its figures, so it's
 * added here.
 */
type TeamRow = VqConstract_VqConstractData & { readonly teamName: string }

interface Props {
  comparison: VqConstract
  filters: FootballTableFilters
}

/** A comparison of both teams: their goals and results in their last matches. */
export function DataCompareWidget({ comparison, filters }: Props) {
  const { maDeFoAnalysisDataCompareSubTitles: titles } = useTexts(footballAnalysisTexts)
  const last = useSubject(filters.dataCompareLast.chosen)
  const isSameHomeAway = useSubject(filters.dataCompareSameHomeAway.chosen)
  // The titles come as one text for all nine columns, so this list must keep the order of that
  // text. The columns are built again only when the titles change.
  const columns = useMemo(
    () =>
      withTitles<TeamRow>(titles, [
        { share: 7, isName: true, cell: ({ teamName }) => <NameCell isTall>{teamName}</NameCell> },
        count('total'),
        count('totalGetGoal'),
        average('avgGetGoal', 3),
        count('totalLoseGoal'),
        average('avgLoseGoal', 3),
        percentage('winScale'),
        percentage('drawScale'),
        percentage('loseScale'),
      ]),
    [titles],
  )
  const teams = isSameHomeAway ? comparison.theSame : comparison.normal
  // `kind` has the same numbers as `DataCompareType`: with near10 chosen, `last` is 1 and just the
  // figures of kind 1 stay. A team without such figures adds no row, and the teams keep the order
  // of the message.
  const rows = teams.flatMap(({ teamName, datas }) =>
    datas.filter(({ kind }) => (kind as number) === last).map((data): TeamRow => ({ ...data, teamName })),
  )
  // The rows have no id of their own, so their position is the key. No data is shown only if
  // neither team has figures for the choice.
  return rows.length > 0 ? (
    <DataTable columns={columns} rows={rows} rowKey={(_, index) => index} rowHeight={46} />
  ) : (
    <NoData />
  )
}
