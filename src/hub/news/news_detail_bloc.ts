import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { NewsDetailModel } from '#/hub/news/news_model.ts'
import type { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'

/** An article. Whether it is liked and its author followed, each user is told anew. */
export class NewsDetailBloc extends RxContentBloc<NewsDetailModel> {
  private readonly newsId: number
  private readonly service: IHubRemoteService
  private readonly changes: Subscription

  constructor(
    newsId: number,
    service: IHubRemoteService,
    currentUser: ICurrentUserService,
    { followUserController }: IFollowUserService,
  ) {
    super()
    this.newsId = newsId
    this.service = service
    this.changes = laterUserIds(currentUser).subscribe(() => void this.load())
    this.changes.add(
      followUserController.subscribe(({ userId, kind = FollowedUserType.forum, isFollowed }) => {
        const article = this.content.value
        if (!article || article.author.userId !== userId || kind !== FollowedUserType.forum) return
        article.author.isFollowed = isFollowed
        this.content.next(article)
      }),
    )
  }

  protected getContentData() {
    return this.service.getNewsDetail(this.newsId)
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
    this.service.dispose()
  }
}
