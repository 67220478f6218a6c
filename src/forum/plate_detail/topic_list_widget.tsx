/*
 * Loads the topics of a board in one order, page by page, leaves out those of blocked authors and
 * draws the rest in a virtual list. The topics belong to a paging bloc of this list, while the
 * head belongs to the page's bloc, which is passed in just for the reload.
 */
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import type { TopicModel } from '#/forum/model/topic_models.ts'
import type { PlateDetailBloc } from '#/forum/plate_detail/plate_detail_bloc.ts'
import { PlateTopicRow } from '#/forum/plate_detail/plate_topic_row.tsx'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import type { TopicOrderType } from '#/forum/type/topic_order_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

interface Props {
  plate: PlateDetailBloc
  plateId: number
  order: TopicOrderType
}

/**
 * The paging bloc and the virtual list must identify a topic in the same way, so they share this
 * function.
 */
const keyOf = ({ id }: TopicModel) => id
const authorOf = ({ author }: TopicModel) => author.userId

/** The topics of a board. A pull also loads the board's head again. */
export function TopicListWidget({ plate, plateId, order }: Props) {
  const service = useBloc((it) => it.getRequired(IForumRemoteService))
  // The loader keeps the board and the order from when the bloc was made. The page's key for the
  // stack contains the id of the board, so another board mounts a new list with a new loader.
  const bloc = useBloc(
    () => new PagingBloc(keyOf, (pageIndex) => service.getBallPubTopicPaging(plateId, order, pageIndex)),
  )
  // Filters what is shown, not what is loaded. A loaded page can therefore yield fewer rows than
  // it has topics.
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, authorOf)
  return (
    <PagingView bloc={bloc} filter={isUnblocked} onReload={() => plate.load()}>
      {(topics) => (
        <VirtualList items={topics} itemKey={keyOf} estimateHeight={() => 80} hasDividers>
          {(topic) => <PlateTopicRow topic={topic} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
