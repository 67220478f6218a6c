import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { AuthorHomeModel, AuthorModel } from '#/prospect/model/author_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import type { IPushAuthorService } from '#/prospect/service/push_author_service.ts'
import { articleId } from '#/prospect/view/article_list.tsx'

interface Services {
  remoteService: IProspectRemoteService
  currentUser: ICurrentUserService
  followUserService: IFollowUserService
  pushAuthorService: IPushAuthorService
}

type Flags = Partial<Pick<AuthorModel, 'isFocus' | 'isPush'>>

/** An author and their articles. Both are requested at the same time. */
export class AuthorHomeBloc extends RxContentBloc<AuthorHomeModel> {
  readonly articles = new PagingBloc(articleId, (pageIndex) =>
    this.services.remoteService.fetchAuthorArticleList(this.authorId, pageIndex),
  )
  private readonly authorId: number
  private readonly services: Services
  private readonly changes: Subscription
  /** What has changed since the author was requested. The answer may be older than these changes. */
  private heard: Flags = {}

  constructor(authorId: number, services: Services) {
    super()
    this.authorId = authorId
    this.services = services
    this.changes = laterUserIds(services.currentUser).subscribe(() => {
      this.show({ isFocus: false, isPush: false })
      void this.load()
    })
    this.changes.add(
      services.followUserService.followUserController.subscribe(({ userId, kind, isFollowed }) => {
        if (userId === authorId && (kind === undefined || kind === FollowedUserType.prospect))
          this.show({ isFocus: isFollowed })
      }),
    )
    this.changes.add(
      services.pushAuthorService.pushAuthorStream.subscribe(({ authorTagId, isPush }) => {
        if (authorTagId === authorId) this.show({ isPush })
      }),
    )
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
    this.articles.dispose()
    this.services.remoteService.dispose()
  }

  protected async getContentData(): Promise<Result<AuthorHomeModel>> {
    if (this.articles.currentListItems.length === 0) void this.articles.reload(() => {})
    this.heard = {}
    const result = await this.services.remoteService.fetchAuthorHome(this.authorId)
    return result instanceof Failure ? result : new Success(withFlags(result.data, this.heard))
  }

  private show(flags: Flags): void {
    this.heard = { ...this.heard, ...flags }
    const home = this.content.value
    if (home) this.content.next(withFlags(home, flags))
  }
}

const withFlags = (home: AuthorHomeModel, flags: Flags): AuthorHomeModel => ({
  ...home,
  author: { ...home.author, ...flags },
})
