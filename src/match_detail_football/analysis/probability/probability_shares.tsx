/*
 * Writes the three outcomes of one odds type, each with its share in its own colour. The words
 * come from the odds type and the numbers from the statistic with the chosen count. The tab and
 * the detail page both use it, so the same numbers look the same in both places.
 */
import type { ProbDataStatistic } from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import {
  ProbabilityOddsType,
  type StatisticCount,
} from '#/match_detail_football/analysis/probability/match_probability_types.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './probability_shares.module.css'

interface Props {
  type: ProbabilityOddsType
  statistics: readonly ProbDataStatistic[]
  count: StatisticCount
}

/** The share of each outcome in the latest matches. `count` tells how many matches count. */
export function ProbabilityShares({ type, statistics, count }: Props) {
  const { win, draw, loss } = ProbabilityOddsType.outcomes(type)
  // May find nothing, in which case the three outcomes are still shown, each with a dash.
  const found = statistics.find(({ countType }) => countType === count)
  const shares = [
    [win, found?.winScale, 'var(--win-color)'],
    [draw, found?.drawScale, 'var(--draw-color)'],
    [loss, found?.lossScale, 'var(--loss-color)'],
  ] as const
  return (
    <span className={styles.shares}>
      {shares.map(([outcome, share, color]) => {
        // A missing statistic and one with a count of 0 both give a dash. Otherwise 41 becomes
        // "41.0%". The assertion holds because a truthy count means that `found` is there.
        const text = found?.count ? `${share!.toFixed(1)}%` : '-'
        return (
          <FittingText key={outcome} text={`${outcome} ${text}`}>
            {outcome} <span style={{ color }}>{text}</span>
          </FittingText>
        )
      })}
    </span>
  )
}
