/*
 * Loads an author's page and keeps its follow and push flags current while it is open. News from
 * other pages and a change of user go into `news`, which calls back so that the content is sent
 * out again with the new flags. Answers from the server pass through the same merge, so an old
 * answer can't undo newer news. The articles have a paging bloc of their own.
 */
import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { FollowNews } from '#/core/contract/follow_news.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { Result } from '#/framework/vq/result.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { AuthorHomeModel } from '#/prospect/model/author_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import type { IPushAuthorService } from '#/prospect/service/push_author_service.ts'
import { articleId } from '#/prospect/view/article_list.tsx'

interface Services {
  remoteService: IProspectRemoteService
  currentUser: ICurrentUserService
  followUserService: IFollowUserService
  pushAuthorService: IPushAuthorService
}

/** An author and their articles. Both are requested at the same time. */
export class AuthorHomeBloc extends RxContentBloc<AuthorHomeModel> {
  /**
   * This initializer runs before the constructor body. That works because the function reads
   * `services` and `authorId` only when a page is requested.
   */
  readonly articles = new PagingBloc(articleId, (pageIndex) =>
    this.services.remoteService.fetchAuthorArticleList(this.authorId, pageIndex),
  )
  private readonly authorId: number
  private readonly services: Services
  private readonly news: FollowNews<{ readonly isFollowed: boolean; readonly isPush: boolean }>
  private readonly changes: Subscription

  constructor(authorId: number, services: Services) {
    super()
    this.authorId = authorId
    this.services = services
    // The callbacks use `news`, which is assigned further down, so neither stream may emit while
    // it is being subscribed to.
    this.changes = laterUserIds(services.currentUser).subscribe(() => {
      // Clears the flags of the previous user at once, even if the reload fails. It has to come
      // before `load`, or the cleared flags would count as newer than the answer.
      this.news.tell(authorId, { isFollowed: false, isPush: false })
      void this.load()
    })
    this.changes.add(
      services.pushAuthorService.pushAuthorStream.subscribe(({ authorTagId, isPush }) =>
        this.news.tell(authorTagId, { isPush }),
      ),
    )
    this.news = new FollowNews(FollowedUserType.prospect, services.followUserService, (id) => {
      // There is no content before the first successful load. News that comes earlier is merged
      // when the answer arrives.
      const home = this.content.value
      if (home && id === authorId) this.content.next(this.withNews(home))
    })
  }

  override dispose(): void {
    super.dispose()
    this.news.dispose()
    // Also ends the push subscription, which was added to this one.
    this.changes.unsubscribe()
    this.articles.dispose()
    this.services.remoteService.dispose()
  }

  protected getContentData(): Promise<Result<AuthorHomeModel>> {
    // Loading the author again leaves articles that are already there alone.
    if (this.articles.currentListItems.length === 0) void this.articles.reload(() => {})
    const request = this.services.remoteService.fetchAuthorHome(this.authorId)
    return this.news.addTo(request, (home) => this.withNews(home))
  }

  private withNews(home: AuthorHomeModel): AuthorHomeModel {
    const { author } = home
    // The defaults apply only to undefined, so a false from the news still beats a true from the
    // server. If the news holds just `{ isPush: true }`, `isFocus` keeps the server's value.
    const { isFollowed = author.isFocus, isPush = author.isPush } = this.news.of(this.authorId) ?? {}
    return { ...home, author: { ...author, isFocus: isFollowed, isPush } }
  }
}
