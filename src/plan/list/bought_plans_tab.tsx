/*
 * Shows the bought plans inside ForUsers, with one filter for running plans and one for ended
 * ones. FilteredTab holds the choice and passes it to BoughtPlans, which fetches the matching
 * pages. The running plans come first in the array and are therefore what the tab opens with;
 * swapping the entries would change that.
 */
import { CircleCheck, Hourglass } from 'lucide-react'
import { ForUsers } from '#/account/view/for_users.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { listTexts } from '#/plan/intl/list_texts.ts'
import { BoughtPlans } from '#/plan/list/bought_plans.tsx'
import { FilteredTab } from '#/plan/list/filtered_tab.tsx'
import { PlanBoughtFilter } from '#/plan/type/filters.ts'

/** The plans that the user has bought. A filter separates the running ones from those that have ended. */
export function BoughtPlansTab() {
  const texts = useTexts(listTexts)
  return (
    <ForUsers>
      <FilteredTab
        filters={[
          {
            value: PlanBoughtFilter.notComplete,
            title: texts.planBoughtFilterNotComplete,
            Icon: Hourglass,
          },
          { value: PlanBoughtFilter.complete, title: texts.planBoughtFilterComplete, Icon: CircleCheck },
        ]}
      >
        {(filter) => <BoughtPlans filter={filter} />}
      </FilteredTab>
    </ForUsers>
  )
}
