import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mapPage } from '#/framework/vq/map_page.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { articleId } from '#/prospect/view/article_list.tsx'

export interface FollowedArticle extends ArticleSimpleDetailModel {
  /** The id of the article's author. */
  readonly userId: number
  readonly isFollowed: boolean
}

/** The articles of the experts whom the user follows. */
export class FocusArticleBloc extends FollowedUsersBloc<FollowedArticle> {
  private readonly service: IProspectRemoteService

  constructor(service: IProspectRemoteService, followUserService: IFollowUserService) {
    super(FollowedUserType.prospect, followUserService, articleId)
    this.service = service
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected async getPage(pageIndex?: number) {
    const result = await this.service.fetchFocusAuthorArticles(pageIndex)
    return mapPage(result, (article) => ({ ...article, userId: article.author?.id ?? 0, isFollowed: true }))
  }
}
