import { useRenewAtTop } from '#/account/hook/use_renew_at_top.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { FocusArticleBloc } from '#/prospect/focus/focus_article_bloc.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { articleId, useUnblockedArticles } from '#/prospect/view/article_list.tsx'
import { ArticleListItemProWidget } from '#/prospect/view/article_list_item_pro_widget.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/** The newest articles of those whom the user follows. */
export function FocusArticleWidget() {
  const bloc = useBloc(
    (it) => new FocusArticleBloc(it.getRequired(IProspectRemoteService), it.getRequired(IFollowUserService)),
  )
  const scroller = useRenewAtTop(bloc)
  const redDotService = useService(IRedDotService)
  const isVisible = useIsPageVisible()
  const isUnblocked = useUnblockedArticles()
  useListen(bloc.pagingProgress, (progress) => {
    // What came while another page lay over the list is still new to him.
    if (isVisible && progress instanceof Complete && progress.result instanceof Success)
      redDotService.clean(RedDotType.prospectFollow)
  })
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
