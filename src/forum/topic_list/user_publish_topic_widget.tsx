import type { TopicModel } from '#/forum/model/topic_models.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { TopicItem } from '#/forum/view/topic_item.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

interface Props {
  userId: number
  /** Called when the list is loaded again. */
  onReload: () => void
}

const keyOf = ({ id }: TopicModel) => id

/**
 * A user's topics. They are shown even if the reader has blocked the user, because the reader has opened this page to
 * see them.
 */
export function UserPublishTopicWidget({ userId, onReload }: Props) {
  const service = useBloc((it) => it.getRequired(IForumRemoteService))
  const bloc = useBloc(
    () => new PagingBloc(keyOf, (pageIndex) => service.getUserPublishPaging(userId, pageIndex)),
  )
  return (
    <PagingView bloc={bloc} onReload={onReload}>
      {(topics) => (
        <VirtualList items={topics} itemKey={keyOf} estimateHeight={() => 76} hasDividers>
          {(topic) => <TopicItem topic={topic} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
