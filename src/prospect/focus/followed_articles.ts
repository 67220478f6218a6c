import { mapPage } from '#/framework/vq/map_page.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'

/** An article in a list of what the user follows. It leaves the list when the author is unfollowed. */
export interface FollowedArticle extends ArticleSimpleDetailModel {
  /** The id of the article's author. */
  readonly userId: number
  readonly isFollowed: boolean
}

export const toFollowedArticles = (
  page: Result<Paging<ArticleSimpleDetailModel>>,
): Result<Paging<FollowedArticle>> =>
  mapPage(page, (article) => ({ ...article, userId: article.author?.id ?? 0, isFollowed: true }))
