/*
 * Shows an issue's number, its match count and, if there is a `playType`, the name of that type.
 * It asks for just these three fields of a plan, so other models that have them can be passed too.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import type { PlanModel } from '#/plan/model/plan_models.ts'
import styles from './period_title.module.css'

/** The number of an issue, how many matches it has, and what kind of bet it picks. */
export function PeriodTitle({ plan }: { plan: Pick<PlanModel, 'periodNum' | 'matchCount' | 'playType'> }) {
  const texts = useTexts(rowTexts)
  // `Record` demands a name for each `PlayType`, so a new type without a text fails to compile.
  const names: Readonly<Record<PlayType, string>> = {
    [PlayType.rq]: texts.planPlayTypeRqText,
    [PlayType.dx]: texts.planPlayTypeDxText,
    [PlayType.jc]: texts.planPlayTypeJcText,
  }
  return (
    <span className={styles.title}>
      <span className={styles.period}>{texts.planPeroidNum(plan.periodNum)}</span>
      <span className={styles.count}>{plan.matchCount}</span>
      {plan.playType && <span className={styles.play}>{names[plan.playType]}</span>}
    </span>
  )
}
