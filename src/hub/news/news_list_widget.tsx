import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import type { HubTabModel } from '#/hub/main/hub_tab_model.ts'
import { useHubRefresh } from '#/hub/main/use_hub_refresh.ts'
import { NewsListBloc } from '#/hub/news/news_list_bloc.ts'
import type { NewsModel } from '#/hub/news/news_model.ts'
import { NewsRow } from '#/hub/news/news_row.tsx'
import { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/** The news of a tab. */
export function NewsListWidget({ hub, tab }: { hub: HubMainBloc; tab: HubTabModel }) {
  const bloc = useBloc((it) => new NewsListBloc(it.getRequired(IHubRemoteService), tab.tab, hub))
  const scroller = useHubRefresh(hub, bloc)
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, ({ author }: NewsModel) => author.userId)
  return (
    <PagingView ref={scroller} bloc={bloc} filter={isUnblocked}>
      {(news) => (
        <VirtualList
          items={news}
          itemKey={({ newsId }) => newsId}
          estimateHeight={({ picUrl }) => (picUrl ? 120 : 74)}
          hasDividers
        >
          {(item) => <NewsRow news={item} tabName={tab.name} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
