/*
 * Shows the lottery's odds on a match in one of two forms. The switch and the widget share one
 * Choice: the switch sets it, and the widget follows it through useSubject. The regular form has a
 * table row for each offered market, and the other form has a grid of prices by margin for each
 * team. Either form shows the notice for missing data if it has nothing, even when the other one
 * has prices.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt, signedText } from '#/core/text/number_text.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { FilterSwitch } from '#/match_detail/analysis/filter_controls.tsx'
import { type OddsTexts, OpeningOddsTable, priceText } from '#/match_detail/analysis/opening_odds_table.tsx'
import { PriceGrid } from '#/match_detail/analysis/price_grid.tsx'
import type { Choice } from '#/match_detail/kept_choice.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { BasketballJcOddsDisplayType } from '#/match_detail_basketball/analysis/basketball_display_types.ts'
import type {
  BasketballJcOddsModel,
  BasketballJcScoreGapOddsModel,
} from '#/match_detail_basketball/analysis/basketball_jc_odds_model.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import { basketballSectionTexts } from '#/match_detail_basketball/intl/basketball_section_texts.ts'
import type { LqJcOdds_OddsValue } from '#/match_detail_basketball/protos/analysis_pb.ts'
import styles from './basketball_jc_odds_widget.module.css'

const { regular, scoreGap } = BasketballJcOddsDisplayType

type TypeChoice = Choice<BasketballJcOddsDisplayType>

export function JcOddsTypeSwitch({ type }: { type: TypeChoice }) {
  const texts = useTexts(basketballAnalysisTexts)
  return (
    <FilterSwitch
      label={useTexts(basketballSectionTexts).maDeBaAnalysisJcOddsTitle}
      choices={[
        [regular, texts.maDeBaAnalysisJcOddsRegular],
        [scoreGap, texts.maDeBaAnalysisJcOddsScoreGap],
      ]}
      choice={type}
    />
  )
}

export const BasketballJcOddsWidget = ({
  model,
  type,
}: {
  /**
   * The model holds both forms at once, so changing the type needs no new request.
   */
  model: BasketballJcOddsModel
  type: TypeChoice
}) =>
  useSubject(type.chosen) === regular ? (
    <RegularOdds model={model} />
  ) : (
    <ScoreGapOdds odds={model.scoreGapOdds} />
  )

const lineText = (line: number) => DoubleExt.formatFromFractionDigits(line)

function RegularOdds({ model: { winLossOdds, handicapOdds, totalOdds } }: { model: BasketballJcOddsModel }) {
  const texts = useTexts(basketballAnalysisTexts)
  // The markets share one row layout and differ only in the middle cell: a dash where there is no
  // line, a signed number for the handicap, a plain number for the total.
  const markets = [
    { label: texts.maDeBaAnalysisJcOddsWinLoss, odds: winLossOdds, middle: () => '-' },
    { label: texts.maDeBaAnalysisJcOddsHandicap, odds: handicapOdds, middle: signedText },
    { label: texts.maDeBaAnalysisJcOddsTotal, odds: totalOdds, middle: lineText },
  ]
  // An empty array from flatMap adds no row, so a market that isn't offered disappears.
  const rows = markets.flatMap(({ label, odds, middle }) => {
    // A missing value stays undefined and isn't turned into three texts. For example, win 1.7, rf
    // 6.5 and lose 1.666 in the handicap market become 1.70, +6.5 and 1.67.
    const cells = (value?: LqJcOdds_OddsValue): OddsTexts | undefined =>
      value && [priceText(value.win), middle(value.rf), priceText(value.lose)]
    return odds ? { label, first: cells(odds.first), live: cells(odds.live) } : []
  })
  return rows.length > 0 ? <OpeningOddsTable rows={rows} /> : <NoData />
}

function ScoreGapOdds({ odds }: { odds: BasketballJcScoreGapOddsModel | undefined }) {
  const texts = useTexts(basketballAnalysisTexts)
  if (!odds) return <NoData />
  // One text holds the margin titles, separated by commas, in the order of the model's prices. The
  // titles set the number of cells, so a price without a title wouldn't be shown.
  const margins = texts.maDeBaAnalysisJcOddsMargins.split(',')
  const side = (title: string, prices: readonly number[]) => (
    <PriceGrid title={title} columns={2} prices={margins.map((margin, index) => [margin, prices[index]])} />
  )
  return (
    <div className={styles.sides}>
      {side(texts.maDeBaAnalysisJcOddsHome, odds.homeOdds)}
      {side(texts.maDeBaAnalysisJcOddsAway, odds.awayOdds)}
    </div>
  )
}
