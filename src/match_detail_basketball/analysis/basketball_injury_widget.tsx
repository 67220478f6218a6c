/*
 * Draws one table of absent players, with a row for each entry of the list, whichever team it
 * belongs to. The titles come from the localized texts and the columns from this component, and
 * withTitles joins the two, so the order of the columns has to follow that of the titles.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { text } from '#/match_detail/analysis/figure_columns.ts'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import type { VqInjury_VqInjuryPlayer } from '#/match_detail_basketball/protos/analysis_pb.ts'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

/** The players of both teams who can't play. */
export function BasketballInjuryWidget({ injuryList }: { injuryList: readonly VqInjury_VqInjuryPlayer[] }) {
  const { maDeBaAnalysisInjurySubTitles: titles } = useTexts(basketballAnalysisTexts)
  // Depends on the titles alone, so the columns stay the same object between renders until the
  // texts change.
  const columns = useMemo(
    () =>
      withTitles<VqInjury_VqInjuryPlayer>(titles, [
        { share: 5, cell: ({ teamName }) => <NameCell>{teamName}</NameCell> },
        { share: 5, cell: ({ playerName }) => <NameCell>{playerName}</NameCell> },
        text('position', 2),
        text('reason', 2),
        text('remarks', 5),
      ]),
    [titles],
  )
  // Rows are keyed by their position, so two entries with the same names don't clash.
  return <DataTable columns={columns} rows={injuryList} rowKey={(_, index) => index} rowHeight={30} />
}
