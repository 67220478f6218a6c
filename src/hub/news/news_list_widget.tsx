/*
 * Shows the news of a hub tab as a virtual list. `useHubList` loads the pages for the tab's number
 * and refreshes them, and `PagingView` passes on the items that the blacklist filter lets through.
 */
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import type { HubTabModel } from '#/hub/main/hub_tab_model.ts'
import { useHubList } from '#/hub/main/use_hub_list.ts'
import type { NewsModel } from '#/hub/news/news_model.ts'
import { NewsRow } from '#/hub/news/news_row.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/**
 * Serves both the bloc and the virtual list, so the two agree on which item is which. Being
 * outside the component, it stays the same function on each render.
 */
const keyOf = ({ newsId }: NewsModel) => newsId

/** The news of a tab. */
export function NewsListWidget({ hub, tab }: { hub: HubMainBloc; tab: HubTabModel }) {
  const [bloc, scroller] = useHubList(hub, keyOf, (service, pageIndex) =>
    service.getNewsList(tab.tab, pageIndex),
  )
  // Blocking is decided by the author's id, so all rows of a blocked author go together.
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, ({ author }: NewsModel) => author.userId)
  return (
    <PagingView ref={scroller} bloc={bloc} filter={isUnblocked}>
      {(news) => (
        <VirtualList
          items={news}
          itemKey={keyOf}
          estimateHeight={({ picUrl }) => (picUrl ? 120 : 74)}
          hasDividers
        >
          {(item) => <NewsRow news={item} tabName={tab.name} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
