/*
 * Offers the recommended plans under four filters, starting with the general recommendation. The
 * chosen filter goes through FilteredTab to RecommendedPlans, which turns it into a paged request
 * and hands the bloc to AuthorPlanList for display. Only the last filter carries a badge.
 */
import { Flame, Percent, ThumbsUp, Timer } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { listTexts } from '#/plan/intl/list_texts.ts'
import { AuthorPlanList, keyOfPlans } from '#/plan/list/author_plan_list.tsx'
import { FilteredTab } from '#/plan/list/filtered_tab.tsx'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { RecommendFilter } from '#/plan/type/filters.ts'

/** The plans on sale, grouped by author. */
export function RecommendedPlansTab() {
  const texts = useTexts(listTexts)
  return (
    <FilteredTab
      filters={[
        { value: RecommendFilter.recommend, title: texts.planHomeFilterRecommend, Icon: ThumbsUp },
        { value: RecommendFilter.winRate, title: texts.planHomeFilterWinRate, Icon: Percent },
        { value: RecommendFilter.continuousRed, title: texts.planHomeFilterContinuousRed, Icon: Flame },
        {
          value: RecommendFilter.lastChance,
          title: texts.planHomeFilterLastChance,
          Icon: Timer,
          badge: texts.planHomeFilterLastChanceBadge,
        },
      ]}
    >
      {(filter) => <RecommendedPlans filter={filter} />}
    </FilteredTab>
  )
}

function RecommendedPlans({ filter }: { filter: RecommendFilter }) {
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  // Items are identified by author and first plan: author 7 with period 31 has the key "7 31". The
  // same author can thus appear again with period 32 without a clash. The filter stays fixed for
  // the life of the bloc, since a new choice mounts this component anew.
  const bloc = useBloc(
    () => new PagingBloc(keyOfPlans, (pageIndex) => service.fetchRecommendPlans(filter, pageIndex)),
  )
  return <AuthorPlanList bloc={bloc} />
}
