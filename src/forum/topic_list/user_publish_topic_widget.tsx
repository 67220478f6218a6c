import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import type { TopicModel } from '#/forum/model/topic_models.ts'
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

const authorOf = ({ author }: TopicModel) => author.userId

export function UserPublishTopicWidget({ userId, onRefresh }: Props) {
  const bloc = useBloc((it) => new UserPublishTopicBloc(userId, it.getRequired(IForumRemoteService)))
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, authorOf)
  const { showMessage } = usePrompt()

  function refresh() {
    onRefresh()
    return bloc.reload(showMessage)
  }
  return (
    <PagingView bloc={bloc} filter={isUnblocked} onRefresh={refresh}>
      {(topics) => (
        <VirtualList items={topics} itemKey={({ id }) => id} estimateHeight={() => 76} hasDividers>
          {(topic) => <TopicItem topic={topic} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
