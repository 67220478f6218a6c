import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { AuthorRow } from '#/forum/author/author_row.tsx'
import { authorTexts } from '#/forum/intl/author_texts.ts'
import { rankTexts } from '#/forum/intl/rank_texts.ts'
import type { ForumRankModel } from '#/forum/model/user_models.ts'
import { ForumRankBloc } from '#/forum/rank/forum_rank_bloc.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { ForumRankType } from '#/forum/type/forum_rank_type.ts'
import { AuthorTags } from '#/forum/view/author_tags.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './forum_rank_widget.module.css'

/** One ranking of authors. */
export function ForumRankWidget({ type }: { type: ForumRankType }) {
  const bloc = useBloc(
    (it) =>
      new ForumRankBloc(
        type,
        it.getRequired(IForumRemoteService),
        it.getRequired(ICurrentUserService),
        it.getRequired(IFollowUserService),
      ),
  )
  return (
    <ContentView bloc={bloc} isRenewed>
      {(authors) => (
        <VirtualList items={authors} itemKey={({ userId }) => userId} estimateHeight={() => 64} hasDividers>
          {(author) => <RankRow author={author} />}
        </VirtualList>
      )}
    </ContentView>
  )
}

function RankRow({ author }: { author: ForumRankModel }) {
  const texts = useTexts(rankTexts)
  const { forumRankStraightWin } = useTexts(authorTexts)
  const { rankType, desc, queryNum, publishNum, winRate, straightWin } = author
  const runOfWins = `${straightWin}${forumRankStraightWin}`
  if (rankType === ForumRankType.popular)
    return (
      <AuthorRow
        author={author}
        tags={<AuthorTags desc={desc} straightWin={straightWin > 0 ? runOfWins : ''} />}
      >
        <span className={styles.figure}>
          {texts.forumRankLast10DayCheckedNumber}
          <b>{queryNum}</b>
        </span>
      </AuthorRow>
    )
  return (
    <AuthorRow author={author} tags={<AuthorTags desc={desc} />}>
      <span className={styles.figure}>
        <MarkedText>{texts.forumRankLast10DayPublishNumber(publishNum)}</MarkedText>
      </span>
      <span className={styles.figure}>
        {texts.forumRankWinRate}
        <b>{DoubleExt.formatFromFractionDigits(winRate)}%</b>
      </span>
      <span className={styles.figure}>
        <b>{runOfWins}</b>
      </span>
    </AuthorRow>
  )
}
