/*
 * Shows the paged articles of followed experts in a virtual list. One bloc, built from the
 * services, feeds the paging view as well as the hooks for renewal and for the red dot. What is
 * drawn is decided last, by a filter over the loaded articles.
 */
import { useRenewAtTop } from '#/account/hook/use_renew_at_top.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { FocusArticleBloc } from '#/prospect/focus/focus_article_bloc.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { articleId, useUnblockedArticles } from '#/prospect/view/article_list.tsx'
import { ArticleListItemProWidget } from '#/prospect/view/article_list_item_pro_widget.tsx'
import { useCleanRedDot } from '#/ui/view/use_clean_red_dot.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/** The newest articles of the experts whom the user follows. */
export function FocusArticleWidget() {
  const bloc = useBloc(
    (it) => new FocusArticleBloc(it.getRequired(IProspectRemoteService), it.getRequired(IFollowUserService)),
  )
  const scroller = useRenewAtTop(bloc)
  // The filter below needs this and `isFollowed` to hold. It runs over articles that are already
  // loaded, so one that fails either test disappears without a new request.
  const isUnblocked = useUnblockedArticles()
  useCleanRedDot(RedDotType.prospectFollow, bloc)
  return (
    <PagingView bloc={bloc} ref={scroller} filter={(article) => article.isFollowed && isUnblocked(article)}>
      {(articles) => (
        <VirtualList items={articles} itemKey={articleId} estimateHeight={() => 130} hasDividers>
          {(article) => <ArticleListItemProWidget model={article} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
