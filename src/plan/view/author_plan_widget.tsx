import type { AuthorPlanModel } from '#/plan/model/plan_models.ts'
import { AuthorInfoWidget } from '#/plan/view/author_info_widget.tsx'
import { PlanItemWidget } from '#/plan/view/plan_item_widget.tsx'
import { PlanLink } from '#/plan/view/plan_links.tsx'
import styles from './author_plan_widget.module.css'

const maxPlans = 3

interface Props {
  model: AuthorPlanModel
  /** Whether the author's records have icons. */
  hasIcons?: boolean
}

/** An author with their plans. A tap beside the plans opens the first one. */
export const AuthorPlanWidget = ({ model: { author, plans }, hasIcons }: Props) => (
  <article className={styles.card}>
    {plans[0] && (
      // For taps only. Keyboards and screen readers use the first row of the plans, which leads to the same page.
      <PlanLink periodId={plans[0].periodId} className={styles.ground} tabIndex={-1} aria-hidden />
    )}
    <AuthorInfoWidget author={author} hasIcons={hasIcons} />
    {plans.length > 0 && (
      <div className={styles.plans}>
        {plans.slice(0, maxPlans).map((plan) => (
          <PlanItemWidget key={plan.periodId} plan={plan} />
        ))}
      </div>
    )}
  </article>
)
