import { memo } from 'react'
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import { ArticleListItemWidget } from '#/prospect/view/article_list_item_widget.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/** The filter for every list of articles. It leaves out the articles of authors whom the user has blocked. */
export const useUnblockedArticles = (): ((article: ArticleSimpleDetailModel) => boolean) =>
  useUnblocked(BlacklistTargetType.prospectUser, ({ author }) => author?.id ?? 0)

export const articleId = ({ content }: ArticleSimpleDetailModel): number => content.id

/** The height in pixels of a row with an author and a match. */
const likelyHeight = () => 145

/** `memo` keeps the rows on the screen from being drawn again when more articles come. */
export const ArticleRow = memo(ArticleListItemWidget)

/** Always the same function, so that rows on the screen aren't drawn again. */
const drawArticle = (article: ArticleSimpleDetailModel) => <ArticleListItemWidget model={article} />

/** Articles by different authors. */
export const ArticleList = ({ articles }: { articles: readonly ArticleSimpleDetailModel[] }) => (
  <VirtualList items={articles} itemKey={articleId} estimateHeight={likelyHeight} hasDividers>
    {drawArticle}
  </VirtualList>
)
