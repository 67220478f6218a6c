/*
 * Lists what a user has written under topics. The bloc fetches the pages, `PagingView` shows its
 * state and passes on the comments, and the virtual list draws a row for each. Loading the list
 * again is reported through `onReload`, with which the homepage refreshes the user.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { personalHomepageTexts } from '#/forum/intl/personal_homepage_texts.ts'
import type { TopicCommentModel } from '#/forum/model/user_models.ts'
import { contentOf, TopicCommentsBloc } from '#/forum/personal_homepage/topic_comments_bloc.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './topic_comment_widget.module.css'

interface Props {
  userId: number
  /** Called when the list is loaded again. */
  onReload: () => void
}

export function TopicCommentWidget({ userId, onReload }: Props) {
  // The service has a `useBloc` of its own, because `TopicCommentsBloc` takes just one method of
  // it and does nothing to dispose of it.
  const service = useBloc((it) => it.getRequired(IForumRemoteService))
  const bloc = useBloc(() => new TopicCommentsBloc(service, userId))
  return (
    <PagingView bloc={bloc} onReload={onReload}>
      {(comments) => (
        <VirtualList items={comments} itemKey={contentOf} estimateHeight={() => 72} hasDividers>
          {(comment) => <CommentRow key={contentOf(comment)} comment={comment} />}
        </VirtualList>
      )}
    </PagingView>
  )
}

function CommentRow({ comment }: { comment: TopicCommentModel }) {
  const texts = useTexts(personalHomepageTexts)
  // An empty `toUserName` means that the comment is about the topic itself: with the title "Cup",
  // the row names "Cup". Otherwise it names the user who is answered. `content` is HTML from a
  // user, and `HtmlView` is told so by `writtenBy`, which must stay.
  const { timeDesc, toUserName, topicTitle, content } = comment
  return (
    <article className={styles.comment}>
      <p className={styles.about}>
        <span>{timeDesc}</span>
        <span className={styles.subject}>
          {toUserName ? texts.forumPersonalHomepageCommentReply : texts.forumPersonalHomepageComment}{' '}
          <bdi>{toUserName || topicTitle}</bdi>
        </span>
      </p>
      <HtmlView html={content} writtenBy="user" isPlain className={styles.text} />
    </article>
  )
}
