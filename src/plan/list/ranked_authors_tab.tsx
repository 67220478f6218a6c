/*
 * Shows authors in one of two rankings, with the profit ranking chosen at the start. FilteredTab
 * passes the choice to RankedAuthors, whose bloc fetches that whole ranking in one request,
 * without paging. The order of the answer is the ranking itself, and nothing is sorted here.
 */
import { Flame, TrendingUp } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { listTexts } from '#/plan/intl/list_texts.ts'
import { AuthorCard } from '#/plan/list/author_card.tsx'
import { CardList } from '#/plan/list/card_list.tsx'
import { FilteredTab } from '#/plan/list/filtered_tab.tsx'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { RankFilter } from '#/plan/type/filters.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

/** The best authors, ranked by the profit of their plans or by their run of wins. */
export function RankedAuthorsTab() {
  const texts = useTexts(listTexts)
  return (
    <FilteredTab
      filters={[
        { value: RankFilter.profit, title: texts.planRankProfit, Icon: TrendingUp },
        { value: RankFilter.straightWin, title: texts.planRankStraightWin, Icon: Flame },
      ]}
    >
      {(filter) => <RankedAuthors filter={filter} />}
    </FilteredTab>
  )
}

function RankedAuthors({ filter }: { filter: RankFilter }) {
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  // The filter is captured when the bloc is created. That is enough because FilteredTab keys its
  // child by the chosen filter, so another choice mounts a new component with its own bloc, and no
  // authors of the previous ranking remain on screen.
  const bloc = useBloc(() => new ContentBloc(() => service.fetchPlanRank(filter)))
  return (
    <ContentView bloc={bloc} isRenewed>
      {(authors) => (
        <CardList
          items={authors.map((author, index) => ({ author, rank: index + 1 }))}
          itemKey={({ author }) => author.id}
          height={94}
        >
          {({ author, rank }) => <AuthorCard author={author} rank={rank} />}
        </CardList>
      )}
    </ContentView>
  )
}
