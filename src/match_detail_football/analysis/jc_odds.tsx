/*
 * Shows the lottery's odds on a match, one kind of bets at a time. The switch and the table are
 * given the same `Choice`, and `JcOdds` subscribes to it to pick the view. Odds on the winner
 * become rows with opening and latest prices; the other kinds become price grids. The grids for
 * goals and for half-time results pair prices with labels by position, so they rely on the key
 * order of the odds, while the score grid looks up prices by name.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { signedText } from '#/core/text/number_text.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { FilterSwitch } from '#/match_detail/analysis/filter_controls.tsx'
import {
  type OddsTexts,
  type OpeningOddsRow,
  OpeningOddsTable,
  priceText,
} from '#/match_detail/analysis/opening_odds_table.tsx'
import { PriceGrid } from '#/match_detail/analysis/price_grid.tsx'
import type { Choice } from '#/match_detail/kept_choice.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import {
  type FootballJcOddsModel,
  type FootballJcSpfOddsModel,
  type FootballOddsModel,
  scoreGroups,
} from '#/match_detail_football/analysis/football_jc_odds_model.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'
import styles from './jc_odds.module.css'

/** The kinds of bets in the lottery. */
export enum JcOddsDisplayType {
  /** The winner. */
  spf = 0,
  /** The number of goals. */
  zjq = 1,
  /** The score. */
  bf = 2,
  /** The results at half-time and at the end. */
  bqc = 3,
}

const { spf, zjq, bf, bqc } = JcOddsDisplayType

export function JcOddsSwitch({ type }: Pick<Props, 'type'>) {
  const { maDeFoAnalysisJcOddsTitle } = useTexts(footballSectionTexts)
  const texts = useTexts(footballAnalysisTexts)
  return (
    <div className={styles.switch}>
      <FilterSwitch
        label={maDeFoAnalysisJcOddsTitle}
        choice={type}
        choices={[
          [spf, texts.maDeFoAnalysisJcOddsDisplayTypeSpf],
          [zjq, texts.maDeFoAnalysisJcOddsDisplayTypeZjq],
          [bf, texts.maDeFoAnalysisJcOddsDisplayTypeBf],
          [bqc, texts.maDeFoAnalysisJcOddsDisplayTypeBqc],
        ]}
      />
    </div>
  )
}

interface Props {
  odds: FootballJcOddsModel
  type: Choice<JcOddsDisplayType>
}

/** The lottery's prices for the chosen kind of bets. */
export function JcOdds({ odds, type }: Props) {
  const { spfOdds, rfOdds, zjqOdds, bfOdds, bqcOdds } = odds
  const chosen = useSubject(type.chosen)
  // One of the two kinds of winner odds is enough, and a missing one just adds no row. If the
  // chosen kind isn't offered, none of these conditions holds and no other kind takes its place.
  if (chosen === spf && (spfOdds || rfOdds)) {
    return <OpeningOddsTable rows={[spfOdds, rfOdds].flatMap((it) => (it ? toRow(it) : []))} />
  }
  if (chosen === zjq && zjqOdds) return <GoalCountOdds odds={zjqOdds} />
  if (chosen === bf && bfOdds) return <ScoreOdds odds={bfOdds} />
  if (chosen === bqc && bqcOdds) return <HalfFullOdds odds={bqcOdds} />
  return <NoData />
}

/**
 * Odds without a handicap have no `rf` and are labelled as 0. Missing latest odds stay undefined,
 * so they aren't turned into three prices of 0.
 */
const toRow = ({ rf = 0, first, live }: FootballJcSpfOddsModel): OpeningOddsRow => ({
  label: signedText(rf),
  first: toCells(first),
  live: live && toCells(live),
})

const toCells = ({ win, draw, lose }: FootballOddsModel): OddsTexts => [
  priceText(win),
  priceText(draw),
  priceText(lose),
]

function GoalCountOdds({ odds }: { odds: NonNullable<FootballJcOddsModel['zjqOdds']> }) {
  const { maDeFoAnalysisJcOddsJqsItem: textOf } = useTexts(footballAnalysisTexts)
  // The keys run from `g0` to `g7`, so the index is the number of goals: index 3 is labelled with
  // 3, and index 7 with '7+'.
  const prices = Object.values(odds).map((price, goals) => [textOf(goals < 7 ? goals : '7+'), price] as const)
  return <PriceGrid columns={4} prices={prices} />
}

function ScoreOdds({ odds }: { odds: NonNullable<FootballJcOddsModel['bfOdds']> }) {
  const texts = useTexts(footballAnalysisTexts)
  const groups = [
    [texts.maDeFoAnalysisJcOddsBfHome, scoreGroups.homeWins, texts.maDeFoAnalysisJcOddsBfWinOther],
    [texts.maDeFoAnalysisJcOddsBfDraw, scoreGroups.draws, texts.maDeFoAnalysisJcOddsBfDrawOther],
    [texts.maDeFoAnalysisJcOddsBfAway, scoreGroups.awayWins, texts.maDeFoAnalysisJcOddsBfLossOther],
  ] as const
  return groups.map(([title, names, other]) => {
    // The last two characters of a name are the goals, so `score21` becomes '2:1'. This needs one
    // digit for each team. The last name of a group, such as `scoreWin`, has no digits and gets
    // the text for other scores, so it must stay last.
    const scoreOf = (name: string) => (name === names.at(-1) ? other : [...name.slice(-2)].join(':'))
    const prices = names.map((name) => [scoreOf(name), odds[name]] as const)
    return <PriceGrid key={title} title={title} columns={5} prices={prices} />
  })
}

function HalfFullOdds({ odds }: { odds: NonNullable<FootballJcOddsModel['bqcOdds']> }) {
  const texts = useTexts(footballAnalysisTexts)
  // Win, draw, loss is also the order of the letters in the model's names; another order here
  // would put labels on the wrong prices.
  const results = [
    texts.maDeFoAnalysisJcOddsBqcWin,
    texts.maDeFoAnalysisJcOddsBqcDraw,
    texts.maDeFoAnalysisJcOddsBqcLoss,
  ]
  // The result at half-time changes slowest. Index 5 is a draw at half-time and a loss at the end,
  // which is the place of `hfdl`.
  const names = results.flatMap((half) => results.map((full) => `${half}${full}`))
  return <PriceGrid columns={3} prices={Object.values(odds).map((price, index) => [names[index]!, price])} />
}
