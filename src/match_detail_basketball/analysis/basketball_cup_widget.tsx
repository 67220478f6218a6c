/*
 * Draws the standings of a cup's groups as one table, with a row for each entry in the order
 * given.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { average, count, percentage } from '#/match_detail/analysis/figure_columns.ts'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import type { VqCupPoints_VqCupPoint } from '#/match_detail_basketball/protos/analysis_pb.ts'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

/** The tables of a cup's groups. */
export function BasketballCupWidget({ cupList }: { cupList: readonly VqCupPoints_VqCupPoint[] }) {
  const { maDeBaAnalysisCupPointsSubTitles: titles } = useTexts(basketballAnalysisTexts)
  // The translated text holds the titles in the order of these columns, and `#,` adds the one for
  // the rank in front. A column that is moved or added needs the same change in the text. The
  // columns are built again only when that text changes.
  const columns = useMemo(
    () =>
      withTitles<VqCupPoints_VqCupPoint>(`#,${titles}`, [
        count('rank', 2),
        { share: 5, cell: ({ teamNameShort }) => <NameCell>{teamNameShort}</NameCell> },
        count('total', 2),
        count('win', 2),
        count('lose', 2),
        average('avgGet', 3),
        average('avgLoss', 3),
        average('avgPoint', 3),
        percentage('winRate', 4),
      ]),
    [titles],
  )
  // The index is the key, so it stays unique even if a rank occurs in several groups.
  return <DataTable columns={columns} rows={cupList} rowKey={(_, index) => index} rowHeight={30} />
}
