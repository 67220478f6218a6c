import { memo } from 'react'
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import { ArticleListItemWidget } from '#/prospect/view/article_list_item_widget.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/** The filter for every list of articles: what somebody has written whom the user blocks vanishes. */
export const useUnblockedArticles = (): ((article: ArticleSimpleDetailModel) => boolean) =>
  useUnblocked(BlacklistTargetType.prospectUser, ({ author }) => author?.id ?? 0)

export const articleId = ({ content }: ArticleSimpleDetailModel): number => content.id

/** With an author, on a match. */
const likelyHeight = () => 145

/** More articles don't draw those on screen again. */
export const ArticleRow = memo(ArticleListItemWidget)

/** Always the same function, for the same reason. */
const drawArticle = (article: ArticleSimpleDetailModel) => <ArticleListItemWidget model={article} />

/** Articles by different authors. */
export const ArticleList = ({ articles }: { articles: readonly ArticleSimpleDetailModel[] }) => (
  <VirtualList items={articles} itemKey={articleId} estimateHeight={likelyHeight} hasDividers>
    {drawArticle}
  </VirtualList>
)
