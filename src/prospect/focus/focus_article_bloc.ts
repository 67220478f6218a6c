/*
 * Loads the articles of followed experts page by page for `FollowedUsersBloc`, which gets them
 * with the `userId` and `isFollowed` that `toFollowedArticles` adds.
 */
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { type FollowedArticle, toFollowedArticles } from '#/prospect/focus/followed_articles.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { articleId } from '#/prospect/view/article_list.tsx'

/** The articles of the experts whom the user follows. */
export class FocusArticleBloc extends FollowedUsersBloc<FollowedArticle> {
  private readonly service: IProspectRemoteService

  constructor(service: IProspectRemoteService, followUserService: IFollowUserService) {
    // The author's id cannot tell the items apart here, since one author may have several
    // articles, so the article's own id is passed.
    super(FollowedUserType.prospect, followUserService, articleId)
    this.service = service
  }

  /**
   * The service ends with the bloc, so it must not be shared with anything that lives longer.
   */
  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected async getPage(pageIndex?: number) {
    return toFollowedArticles(await this.service.fetchFocusAuthorArticles(pageIndex))
  }
}
