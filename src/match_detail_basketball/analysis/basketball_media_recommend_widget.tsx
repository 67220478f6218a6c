/*
 * Shows a table with one row per team's recent form, and the remarks as a paragraph below it.
 * Titles come from the localized texts and are joined to the columns by withTitles, so both must
 * keep the same order.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { text } from '#/match_detail/analysis/figure_columns.ts'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import type {
  VqXinShuiRecommend,
  VqXinShuiRecommend_VqNearState,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import styles from './basketball_media_recommend_widget.module.css'

/** The opinion of the media on both teams. */
export function BasketballMediaRecommendWidget({ model }: { model: VqXinShuiRecommend }) {
  const { maDeBaAnalysisMediaRecommendSubTitles: titles } = useTexts(basketballAnalysisTexts)
  // The first column draws the team name through NameCell, while the other three show a field of
  // the message as text. They are built again only when the titles change.
  const columns = useMemo(
    () =>
      withTitles<VqXinShuiRecommend_VqNearState>(titles, [
        { cell: ({ teamName }) => <NameCell>{teamName}</NameCell> },
        text('nearResults', 1),
        text('nearPanlu', 1),
        text('nearOuPanlu', 1),
      ]),
    [titles],
  )
  // Rows are keyed by position, so nothing requires the team names to differ. The remarks belong
  // to both teams and stand outside the table.
  return (
    <>
      <DataTable columns={columns} rows={model.nearStates} rowKey={(_, index) => index} rowHeight={30} />
      <p className={styles.remarks}>{model.remarks}</p>
    </>
  )
}
