import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { NewsDetailModel } from '#/hub/news/news_model.ts'
import type { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { PostDetailBloc } from '#/post/bloc/post_detail_bloc.ts'

export class NewsDetailBloc extends PostDetailBloc<NewsDetailModel> {
  private readonly newsId: number
  private readonly service: IHubRemoteService

  constructor(
    newsId: number,
    service: IHubRemoteService,
    currentUser: ICurrentUserService,
    followUserService: IFollowUserService,
  ) {
    super(currentUser, followUserService)
    this.newsId = newsId
    this.service = service
  }

  protected getContentData() {
    return this.service.getNewsDetail(this.newsId)
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }
}
