/*
 * Draws one bookmaker's handicap and over/under odds as a table of two rows. The rows are plain
 * booleans: true is the opening row and false the present one. A market's cell takes that flag,
 * finds the entry with the same market and flag in odds, and wraps it in a link to the page with
 * the odds' changes. The isHalf flag changes the first column's title and the period that the
 * links open with, so the caller must pass the list that fits it.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { LiveOddsCells } from '#/match_detail/live/live_odds_cells.tsx'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import { basketballPageTexts } from '#/match_detail_basketball/intl/basketball_page_texts.ts'
import type {
  BasketballMatchNowOddsModel,
  BasketballMatchNowOddsType,
} from '#/match_detail_basketball/live/basketball_match_now_odds_model.ts'
import type { BasketballNowOddsCompanyType } from '#/match_detail_basketball/live/basketball_now_odds_company_type.ts'
import { BasketbalOddsDetails } from '#/pages/match_detail_basketball.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { PlayPeriod } from '#/pages/type/play_period.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './basketball_match_now_odds_widget.module.css'

interface Props {
  /** Undefined until they have loaded. The cells are empty then. */
  odds: readonly BasketballMatchNowOddsModel[] | undefined
  isHalf?: boolean
  matchId: number
  companyId: BasketballNowOddsCompanyType
}

/**
 * Other kinds of odds in the list are ignored, both for the columns and for the decision whether
 * to draw the table.
 */
const markets = ['handicap', 'overUnder'] as const

/** A bookmaker's opening odds and its present ones. */
export function BasketballMatchNowOddsWidget({ odds, isHalf = false, matchId, companyId }: Props) {
  const texts = useTexts(basketballLiveTexts)
  const { maDeBaMatchNowOddsClosed } = useTexts(basketballPageTexts)
  // Gives undefined both while the odds load and when the bookmaker has no such entry. Of two
  // entries with the same market and flag, the first one counts.
  const find = (market: BasketballMatchNowOddsType, isInitial: boolean) =>
    odds?.find((it) => it.type === market && it.isInitial === isInitial)
  // Once loaded, a list without either market removes the whole table. An undefined list passes
  // this check, so the table keeps its place while loading.
  if (odds && !markets.some((market) => find(market, true) ?? find(market, false))) return null

  const market = (title: string, type: (typeof markets)[number], oddsType: OddsType): Column<boolean> => ({
    title,
    cell: (isInitial) => {
      // The present row also hands over the opening odds of the same market. The opening row hands
      // over none, as it would be compared with itself.
      const shown = find(type, isInitial)
      const initialPlayPeriod = isHalf ? PlayPeriod.half : PlayPeriod.full
      return (
        <PageLink
          className={styles.market}
          page={new BasketbalOddsDetails({ matchId, oddsType, companyId, initialPlayPeriod })}
        >
          <LiveOddsCells
            odds={shown?.odds}
            opening={isInitial ? undefined : find(type, true)?.odds}
            closed={shown?.isClosed && maDeBaMatchNowOddsClosed}
            write={(value) => DoubleExt.formatFromFractionDigits(value)}
          />
        </PageLink>
      )
    },
  })
  const columns: readonly Column<boolean>[] = [
    {
      width: 70,
      title: isHalf ? texts.maDeBaMatchNowOddsSubTitleHalf : texts.maDeBaMatchNowOddsSubTitleFull,
      cell: (isInitial) =>
        isInitial ? (
          texts.maDeBaMatchNowOddsFirst
        ) : (
          <span className={styles.now}>{texts.maDeBaMatchNowOddsLive}</span>
        ),
    },
    market(texts.maDeBaMatchNowOddsTypeLetGoal, 'handicap', OddsType.asian),
    market(texts.maDeBaMatchNowOddsTypeTotal, 'overUnder', OddsType.overUnder),
  ]
  // String turns the rows into the distinct keys "true" and "false". Their order puts the opening
  // odds on top.
  return <DataTable columns={columns} rows={[true, false]} rowKey={String} isRuled />
}
