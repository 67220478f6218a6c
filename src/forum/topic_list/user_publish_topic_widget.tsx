import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { UserPublishTopicBloc } from '#/forum/topic_list/user_publish_topic_bloc.ts'
import { TopicItem } from '#/forum/view/topic_item.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

interface Props {
  userId: number
  /** The list is pulled. */
  onRefresh: () => void
}

/** Shown also while the reader blocks him: whoever opens this page wants to see them. */
export function UserPublishTopicWidget({ userId, onRefresh }: Props) {
  const bloc = useBloc((it) => new UserPublishTopicBloc(userId, it.getRequired(IForumRemoteService)))
  const { showMessage } = usePrompt()

  function refresh() {
    onRefresh()
    return bloc.reload(showMessage)
  }
  return (
    <PagingView bloc={bloc} onRefresh={refresh}>
      {(topics) => (
        <VirtualList items={topics} itemKey={({ id }) => id} estimateHeight={() => 76} hasDividers>
          {(topic) => <TopicItem topic={topic} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
