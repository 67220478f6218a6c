/*
 * Shows the user's own articles page by page and opens one when it is tapped. A `PagingBloc` gets
 * the pages from the service, `PagingView` hands the loaded articles to a `VirtualList`, and
 * `open` decides where a tap leads. After a visit to the publishing page the pages are loaded
 * again.
 */
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import type { MyPublishArticleModel } from '#/prospect/model/article_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { PublishArticleStatus } from '#/prospect/type/publish_article_status.ts'
import { ArticleListItemWidget } from '#/prospect/view/article_list_item_widget.tsx'
import { openArticle, openPublishing } from '#/prospect/view/open_article.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './my_publish_article_widget.module.css'

/**
 * The bloc and the list both identify an article by this id, so they agree on which item is which.
 */
const keyOf = ({ article }: MyPublishArticleModel) => article.content.id

/** The user's own articles, including those that nobody else can see yet. */
export function MyPublishArticleWidget() {
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const bloc = useBloc(() => new PagingBloc(keyOf, (pageIndex) => service.getMyPublishArticles(pageIndex)))
  const showMessage = useLoadPrompt()

  // An article that can't be edited is only opened, and the list stays as it is. For the others
  // the reload has to wait until `openPublishing` is done, or it would fetch the state from before
  // the user's changes.
  async function open({ article, canEdit }: MyPublishArticleModel) {
    if (!canEdit) return openArticle(article.content)
    await openPublishing()
    // The user may have corrected an article that was refused.
    await bloc.reloadPages(showMessage)
  }
  // A published article shows no status, nor does one whose `statusStr` is empty. `|| undefined`
  // leaves the attribute out: React would write `false` as text, and a selector for `data-refused`
  // would then match every status.
  return (
    <PagingView bloc={bloc}>
      {(articles) => (
        <div className={styles.articles}>
          <VirtualList items={articles} itemKey={keyOf} estimateHeight={() => 94} gap={6}>
            {(model) => (
              <div className={styles.article}>
                <ArticleListItemWidget model={model.article} isOwn onOpen={() => void open(model)} />
                {model.status !== PublishArticleStatus.published && model.statusStr && (
                  <span
                    className={styles.status}
                    data-refused={model.status === PublishArticleStatus.refused || undefined}
                  >
                    {model.statusStr}
                  </span>
                )}
              </div>
            )}
          </VirtualList>
        </div>
      )}
    </PagingView>
  )
}
