import { useCallback, useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import { LiveOddsCells } from '#/match_detail/live/live_odds_cells.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import type { EventOddsModel } from '#/match_detail_football/live/odds/event_odds_model.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './event_odds_table.module.css'

/** Pass the same objects each time, or every row is drawn again. */
interface Props {
  odds: SeededSubject<readonly EventOddsModel[]>
  /** Writes the line between the two prices. */
  writeLine: (line: number) => string
  /** The page with more about these odds. A tap on a row opens it. */
  details: RouterPage
  /** Shows only this many of the newest changes, and a last line that leads to the others. */
  limit?: number
}

/** A table of how odds have changed, the newest first. */
export function EventOddsTable({ odds, writeLine, details, limit }: Props) {
  const texts = useTexts(footballLiveTexts)
  const rows = useSubject(odds)
  const columns = useColumns(writeLine)
  const router = useRouter()
  const openDetails = useCallback(() => void router.navigate(details), [router, details])
  if (rows.length === 0) return <NoData />
  return (
    <>
      <DataTable
        className={styles.table}
        columns={columns}
        rows={limit ? rows.slice(0, limit) : rows}
        // Rows are numbered from the end, so that a new row on top doesn't change the keys of the others.
        rowKey={(_, index) => rows.length - index}
        onRowTap={openDetails}
        isRuled
      />
      {limit && rows.length > limit && (
        <PageLink className={styles.all} page={details}>
          {texts.allOddsChanges(rows.length)}
        </PageLink>
      )}
    </>
  )
}

function useColumns(writeLine: Props['writeLine']): readonly Column<EventOddsModel>[] {
  const texts = useTexts(footballLiveTexts)
  const pageTexts = useTexts(footballPageTexts)
  return useMemo(() => {
    const write = (value: number, place: string) =>
      place === 'draw' ? writeLine(value) : OddsDisplayHelper.convertLevelToDisplayText(value)
    return [
      { width: 40, title: texts.maDeFoEventLetGoalOddsSubTitleTime, cell: ({ endPlayTime }) => endPlayTime },
      {
        width: 40,
        title: texts.maDeFoEventLetGoalOddsSubTitleScore,
        cell: ({ homeScore, awayScore }) => `${homeScore}:${awayScore}`,
      },
      {
        title: pageTexts.maDeFoEventLetGoalOddsSubTitleFirst,
        cell: ({ firstOdds }) => <LiveOddsCells odds={firstOdds} write={write} />,
      },
      {
        title: pageTexts.maDeFoEventLetGoalOddsSubTitleLive,
        cell: ({ firstOdds, runOdds, isClosed }) => (
          <LiveOddsCells
            odds={runOdds}
            opening={firstOdds}
            closed={isClosed && pageTexts.maDeFoOddsClosed}
            write={write}
          />
        ),
      },
    ]
  }, [texts, pageTexts, writeLine])
}
