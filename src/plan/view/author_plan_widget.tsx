import type { AuthorPlanModel } from '#/plan/model/plan_models.ts'
import { AuthorInfoWidget } from '#/plan/view/author_info_widget.tsx'
import { PlanItemWidget } from '#/plan/view/plan_item_widget.tsx'
import { PlanLink } from '#/plan/view/plan_links.tsx'
import styles from './author_plan_widget.module.css'

const MAX_PLANS = 3

interface Props {
  model: AuthorPlanModel
  /** On the author's records. */
  hasIcons?: boolean
}

/** An author with his plans. A tap beside them opens the first. */
export const AuthorPlanWidget = ({ model: { author, plans }, hasIcons }: Props) => (
  <article className={styles.card}>
    {plans[0] && (
      // For a finger alone: its row below is the same.
      <PlanLink periodId={plans[0].periodId} className={styles.ground} tabIndex={-1} aria-hidden />
    )}
    <AuthorInfoWidget author={author} hasIcons={hasIcons} />
    {plans.length > 0 && (
      <div className={styles.plans}>
        {plans.slice(0, MAX_PLANS).map((plan) => (
          <PlanItemWidget key={plan.periodId} plan={plan} />
        ))}
      </div>
    )}
  </article>
)
