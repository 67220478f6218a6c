/*
 * Lists the followed authors, with a line of news and tags on each row. The widget creates one
 * `ForumFocusBloc` and hands it to both `useRenewAtTop` and `PagingView`, which passes the loaded
 * authors on to the virtual list. Each author then goes through `FocusRow`.
 */
import { ChevronRight } from 'lucide-react'
import { useRenewAtTop } from '#/account/hook/use_renew_at_top.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { AuthorRow } from '#/forum/author/author_row.tsx'
import { ForumFocusBloc } from '#/forum/focus/forum_focus_bloc.ts'
import { authorTexts } from '#/forum/intl/author_texts.ts'
import { focusTexts } from '#/forum/intl/focus_texts.ts'
import type { ForumFocusModel } from '#/forum/model/user_models.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { AuthorTags } from '#/forum/view/author_tags.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './forum_focus_widget.module.css'

export function ForumFocusWidget() {
  const bloc = useBloc(
    (it) => new ForumFocusBloc(it.getRequired(IForumRemoteService), it.getRequired(IFollowUserService)),
  )
  // The ref has to go to the `PagingView` of the same bloc, since the hook knows the scrolling
  // element only through it.
  const scroller = useRenewAtTop(bloc)
  return (
    <PagingView bloc={bloc} ref={scroller}>
      {(authors) => (
        <VirtualList items={authors} itemKey={({ userId }) => userId} estimateHeight={() => 64} hasDividers>
          {(author) => <FocusRow author={author} />}
        </VirtualList>
      )}
    </PagingView>
  )
}

function FocusRow({ author }: { author: ForumFocusModel }) {
  const texts = useTexts(focusTexts)
  // A run of 5 gives the tag "5连红" in simplified Chinese. A run of 0 gives an empty string instead
  // of "0连红".
  const { forumRankStraightWin } = useTexts(authorTexts)
  const { desc, straightWin, publishNum, emptyDays } = author
  // New topics win over the days of silence: 3 new ones give "新发表3篇", and none in 5 days gives
  // "连续5天没新话题". If both numbers are 0, this is `false`, and the row gets neither text nor arrow.
  const news =
    publishNum > 0
      ? texts.forumFocusNewTopicCount(publishNum)
      : emptyDays > 0 && texts.forumFocusNoTopicTips(emptyDays)
  return (
    <AuthorRow
      author={author}
      news={
        news && (
          <span className={styles.news}>
            {news}
            <ChevronRight size={18} />
          </span>
        )
      }
    >
      <AuthorTags desc={desc} straightWin={straightWin > 0 ? `${straightWin}${forumRankStraightWin}` : ''} />
    </AuthorRow>
  )
}
