/*
 * Shows a team's season record as a table with one row for each kind of match. columnsOf builds
 * the full set of columns with their titles and then drops the one for draws if the sport has
 * none. The widget keeps the columns until the texts or `hasDraws` change.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { count } from '#/match_detail/analysis/figure_columns.ts'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import {
  type TeamHomepageStatisticModel,
  TeamHomepageStatisticType,
} from '#/match_detail/team/team_homepage_statistic_model.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'

/** All percentages have the same size: that of the longest one in a column that never gets wider. */
const percentage = (
  name: 'winScale' | 'panKouWinScale' | 'overScale',
): Column<TeamHomepageStatisticModel> => ({
  width: 51,
  // The text "99.99%" is the measure for the size of the type, so a short value such as 5% isn't
  // drawn larger than a long one.
  cell: (row) => (
    <FittingText color="var(--design-red)" text="99.99%">
      {`${DoubleExt.formatFromFractionDigits(row[name])}%`}
    </FittingText>
  ),
})

function columnsOf(
  texts: Readonly<Record<keyof typeof teamTexts.zh_CN, string>>,
  hasDraws: boolean,
): readonly Column<TeamHomepageStatisticModel>[] {
  // A row whose type isn't one of these three would get no label.
  const labels = {
    [TeamHomepageStatisticType.total]: texts.maDeTeamHomepageStatisticTypeTotal,
    [TeamHomepageStatisticType.home]: texts.maDeTeamHomepageStatisticTypeHome,
    [TeamHomepageStatisticType.away]: texts.maDeTeamHomepageStatisticTypeAway,
  }
  // The titles come as one text separated by commas. The leading comma leaves the column of labels
  // without a title, so the order of the columns must match that of the texts.
  const columns = withTitles<TeamHomepageStatisticModel>(`,${texts.maDeTeamHomepageStatisticSubTitles}`, [
    { share: 3, cell: ({ type }) => labels[type] },
    count('total', 2),
    count('win', 2),
    count('draw', 2),
    count('loss', 2),
    percentage('winScale'),
    count('panKouWin', 2),
    percentage('panKouWinScale'),
    count('over', 2),
    percentage('overScale'),
  ])
  // The filter runs after the titles are assigned; if the column were left out earlier, the later
  // titles would move by one.
  return hasDraws ? columns : columns.filter((_, index) => index !== drawColumn)
}

/**
 * Counted from 0: label, total, win, draw. It must change if a column is put before the draws.
 */
const drawColumn = 3

interface Props {
  rows: readonly TeamHomepageStatisticModel[]
  /** Whether the sport has draws. */
  hasDraws: boolean
}

/** A team's record in its season: in all matches, at home and away. */
export function TeamHomepageStatisticWidget({ rows, hasDraws }: Props) {
  const texts = useTexts(teamTexts)
  const columns = useMemo(() => columnsOf(texts, hasDraws), [texts, hasDraws])
  // The type is the key of a row, so `rows` may hold each type only once.
  return <DataTable columns={columns} rows={rows} rowKey={({ type }) => type} />
}
