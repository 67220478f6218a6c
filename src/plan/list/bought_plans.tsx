import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { AuthorPlanList, keyOfPlans } from '#/plan/list/author_plan_list.tsx'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PlanBoughtFilter } from '#/plan/type/filters.ts'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'

/** The plans that the user has bought. */
export function BoughtPlans({ filter }: { filter: PlanBoughtFilter }) {
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  const bloc = useBloc(
    () => new PagingBloc(keyOfPlans, (pageIndex) => service.fetchBoughtPlans(filter, pageIndex)),
  )
  // The user may have bought a plan on another page.
  useOnReturn(() => void bloc.reloadPages())
  return <AuthorPlanList bloc={bloc} hasIcons={filter === PlanBoughtFilter.all} />
}
