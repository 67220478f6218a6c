/*
 * Connects a `CommentBloc` with the container's services and shows its replies as a list, without
 * those of blocked users. The filter stands between the bloc and the list, so the bloc itself
 * knows nothing of blocks.
 */
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { CommentBloc } from '#/message/comment/comment_bloc.ts'
import { CommentReplyRow } from '#/message/comment/comment_reply_row.tsx'
import { messageTexts } from '#/message/intl/message_texts.ts'
import { ISenderMessageSettingChanges } from '#/message/model/sender_message_setting_change_model.ts'
import { IMessageRemoteService } from '#/message/service/message_remote_service.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

export function CommentPage() {
  const texts = useTexts(messageTexts)
  const bloc = useBloc(
    (it) =>
      new CommentBloc(
        it.getRequired(IMessageRemoteService),
        it.getRequired(IRedDotService),
        it.getRequired(ISenderMessageSettingChanges),
      ),
  )
  // Checks the writer of a reply against blocks of the kind `ballPubUser` alone. A block of the
  // kind `prospectUser` with the same number hides nothing here.
  const isUnblocked = useUnblocked(
    BlacklistTargetType.ballPubUser,
    ({ userId }: { userId: number }) => userId,
  )
  // The rows are keyed by `commentId`, the same id that the bloc gives its base class. The height
  // of 80 is an estimate, as a reply's text can be short or long.
  return (
    <PageFrame title={texts.msgCommentPageTitle}>
      <PagingView bloc={bloc} filter={isUnblocked}>
        {(replies) => (
          <VirtualList
            items={replies}
            itemKey={({ commentId }) => commentId}
            estimateHeight={() => 80}
            hasDividers
          >
            {(reply) => <CommentReplyRow key={reply.commentId} reply={reply} />}
          </VirtualList>
        )}
      </PagingView>
    </PageFrame>
  )
}
