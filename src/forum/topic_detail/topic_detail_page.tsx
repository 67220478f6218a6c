/*
 * Builds the topic page from two blocs, one for the topic and one for its comments, both tied to
 * the same id. The topic's bloc feeds the content, the menu and the bar of buttons, so a reload
 * from any of them renews them all. `ContentView` is there from the start, while the menu and the
 * bar wait for a topic.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { IForumConfigService } from '#/forum/service/forum_config_service.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { TopicActionsButton } from '#/forum/topic_detail/topic_actions_button.tsx'
import { TopicDetailBloc } from '#/forum/topic_detail/topic_detail_bloc.ts'
import { TopicDetailWidget } from '#/forum/topic_detail/topic_detail_widget.tsx'
import { TopicPrice } from '#/forum/topic_detail/topic_price.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { CommunityTopicDetail } from '#/pages/forum.ts'
import { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { IPostService } from '#/post/service/post_service.ts'
import { IUnsentComments } from '#/post/service/unsent_comments.ts'
import { PostButtons } from '#/post/view/post_buttons.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './topic_detail_page.module.css'

export function TopicDetailPage({ id }: ArgumentsOf<typeof CommunityTopicDetail>) {
  const bloc = useBloc(
    (it) =>
      new TopicDetailBloc(id, {
        forumService: it.getRequired(IForumRemoteService),
        postService: it.getRequired(IPostService),
        paymentService: it.getRequired(IPaymentService),
        configService: it.getRequired(IForumConfigService),
        currentUser: it.getRequired(ICurrentUserService),
        followUserService: it.getRequired(IFollowUserService),
        appService: it.getRequired(IAppService),
      }),
  )
  const comments = useBloc(
    (it) => new PostCommentBloc(id, it.getRequired(IPostService), it.getRequired(IUnsentComments)),
  )
  // Undefined while there is nothing to show, for instance before the first load has succeeded.
  const topic = useSubject(bloc.content)
  const { showMessage } = usePrompt()
  // Besides failed reloads, this shows that the settings for a promotion couldn't be loaded.
  useListen(bloc.failed, showMessage)

  // The menu is left out on the user's own topic, where there is nobody else to report or block. A
  // like from the bar loads the topic again because it may open the hidden part. A topic that
  // costs 0 gets no `TopicPrice`, even if a follow can open it.
  return (
    <PageFrame
      className={styles.page}
      actions={topic && !topic.isMyTheme && <TopicActionsButton topic={topic} />}
    >
      <ContentView bloc={bloc}>{(shown) => <TopicDetailWidget topic={shown} bloc={bloc} />}</ContentView>
      {topic && (
        <PostButtons
          post={topic}
          comments={comments}
          isClosed={topic.isCloseComment}
          closeReason={topic.closeReason}
          onLiked={() => void bloc.reload()}
        >
          {topic.yuanbao > 0 && <TopicPrice topic={topic} bloc={bloc} />}
        </PostButtons>
      )}
    </PageFrame>
  )
}
