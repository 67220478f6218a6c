/*
 * Draws a list of plans in two groups and puts a titled note in the place of a group that has no
 * entries. Only the first and the last plan are looked at to find a missing group, so the result
 * depends on the order of the list. A tap on a plan's title opens the page of that plan.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { SaleList } from '#/match/view/sale_list.tsx'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { authorHomeTexts } from '#/plan/intl/author_home_texts.ts'
import type { PlanOfAuthorModel } from '#/plan/model/plan_models.ts'
import { PlanDetail } from '#/plan/routes.ts'
import { PlanItemWidget } from '#/plan/view/plan_item_widget.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import styles from './author_plans.module.css'

interface Props {
  /** At least one plan. The plans on sale come first. */
  plans: readonly PlanOfAuthorModel[]
  /**
   * Whether more plans can be loaded. As long as this is true, a lack of earlier plans isn't
   * certain.
   */
  hasNext: boolean
}

/**
 * Both functions stand outside the component, so they stay the same from one render to the next.
 */
const likelyHeight = () => 52
const idOf = ({ periodId }: PlanOfAuthorModel) => periodId

/**
 * The plans that an author has on sale, followed by the earlier ones. If one of the two lists is empty, the page says
 * so.
 */
export function AuthorPlans({ plans, hasNext }: Props) {
  const texts = useTexts(authorHomeTexts)
  const router = useRouter()
  const titles = { onSale: texts.planAuthorHomeOnSalePlan, history: texts.planAuthorHomeHistoryPlan }
  // With plan 8 as the only, earlier plan, the first entry is history and the upper note appears.
  // With plan 9 on sale as the only one, the lower note appears, but not while `hasNext` is true.
  // An empty list would throw at `plans[0]!`.
  return (
    <div className={styles.plans}>
      {plans[0]!.isHistory && (
        <div className={styles.onSale}>
          <NoPlans title={titles.onSale} />
        </div>
      )}
      <SaleList
        items={plans}
        itemKey={idOf}
        estimateHeight={likelyHeight}
        titles={titles}
        onTitleTap={({ periodId }) => void router.navigate(new PlanDetail({ planId: periodId }))}
      >
        {(plan) => (
          <div className={styles.plan}>
            <PlanItemWidget plan={plan} />
          </div>
        )}
      </SaleList>
      {!hasNext && !plans.at(-1)!.isHistory && <NoPlans title={titles.history} />}
    </div>
  )
}

const NoPlans = ({ title }: { title: string }) => (
  <>
    <SectionHeader look="band">{title}</SectionHeader>
    <EmptyLayout state={new Empty()} layoutHeight={160} />
  </>
)
