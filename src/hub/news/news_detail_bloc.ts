/*
 * Ties the shared author content bloc to a single news article: `fetch` says how to load it, and
 * `authorsIn` names the author inside it.
 */
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { NewsDetailModel } from '#/hub/news/news_model.ts'
import type { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { AuthorContentBloc } from '#/post/bloc/author_content_bloc.ts'

export class NewsDetailBloc extends AuthorContentBloc<NewsDetailModel, IHubRemoteService> {
  private readonly newsId: number

  constructor(
    newsId: number,
    service: IHubRemoteService,
    currentUser: ICurrentUserService,
    followUserService: IFollowUserService,
  ) {
    // `newsId` is assigned after `super` returns, so a `fetch` started inside the base constructor
    // would ask for an undefined id.
    super(service, currentUser, followUserService)
    this.newsId = newsId
  }

  protected fetch() {
    return this.service.getNewsDetail(this.newsId)
  }

  protected authorsIn({ author }: NewsDetailModel) {
    return [author]
  }
}
