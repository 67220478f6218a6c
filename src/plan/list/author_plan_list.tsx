import type { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { CardList } from '#/plan/list/card_list.tsx'
import type { AuthorPlanModel } from '#/plan/model/plan_models.ts'
import { AuthorPlanWidget } from '#/plan/view/author_plan_widget.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'

/** An author may appear in a list several times, with another plan each time. */
export const keyOfPlans = ({ author, plans }: AuthorPlanModel) => `${author.id} ${plans[0]?.periodId}`

interface Props {
  bloc: PagingBloc<AuthorPlanModel>
  /** Whether the author's records have icons. */
  hasIcons?: boolean
}

/** Plans with their authors. */
export const AuthorPlanList = ({ bloc, hasIcons }: Props) => (
  <PagingView bloc={bloc}>
    {(items) => (
      <CardList items={items} itemKey={keyOfPlans} height={118}>
        {(model) => <AuthorPlanWidget model={model} hasIcons={hasIcons} />}
      </CardList>
    )}
  </PagingView>
)
