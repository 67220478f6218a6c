/*
 * Lists one author's articles in a SaleList under titles for those on sale and those of the past.
 * The list gets the key, the estimated height and the win mark of an item through callbacks, while
 * ArticleListItemWidget draws the item itself.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SaleList } from '#/match/view/sale_list.tsx'
import { authorHomeTexts } from '#/prospect/intl/author_home_texts.ts'
import type { ArticleOfAuthorModel } from '#/prospect/model/article_models.ts'
import { articleId } from '#/prospect/view/article_list.tsx'
import { ArticleListItemWidget } from '#/prospect/view/article_list_item_widget.tsx'
import { openArticle } from '#/prospect/view/open_article.ts'

interface Props {
  articles: readonly ArticleOfAuthorModel[]
  isFromChatRoom: boolean
}

/** The height in pixels of a row with a match, but without an author. */
const likelyHeight = () => 95

/** Articles by one author. */
export function AuthorArticles({ articles, isFromChatRoom }: Props) {
  const texts = useTexts(authorHomeTexts)
  // Each row is told whether its article is history, because such a row leaves out the price in
  // coins. The void drops the promise of openArticle, which settles only when the article is
  // closed.
  return (
    <SaleList
      items={articles}
      itemKey={articleId}
      estimateHeight={likelyHeight}
      titles={{ onSale: texts.prAuthorHomeOnSaleArticle, history: texts.prAuthorHomeHistoryArticle }}
      onTitleTap={({ content }) => void openArticle({ id: content.id })}
      isWin={({ content }) => content.isWin}
    >
      {(article) => (
        <ArticleListItemWidget
          model={article}
          isHistory={article.isHistory}
          isFromChatRoom={isFromChatRoom}
        />
      )}
    </SaleList>
  )
}
