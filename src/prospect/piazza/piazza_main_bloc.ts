import type { Subscription } from 'rxjs'
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { type FollowedArticle, toFollowedArticles } from '#/prospect/focus/followed_articles.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import { articleId } from '#/prospect/view/article_list.tsx'

export type RecommendedAuthorType = 'prospect' | 'plan' | 'guess'

const authorEvents: Readonly<Record<RecommendedAuthorType, UmengEventType>> = {
  prospect: UmengEventType.piazzaProspectAuthor,
  plan: UmengEventType.piazzaPlanAuthor,
  guess: UmengEventType.piazzaGuessAuthor,
}

/**
 * The articles of the home tab 广场, and the links to other features above them. Neither waits for the other. Only the list
 * 关注 depends on whom the user follows: in the others all articles count as followed.
 */
export class PiazzaMainBloc extends FollowedUsersBloc<FollowedArticle> {
  /** All links that the server sent. The view leaves out the features that are switched off at the moment. */
  readonly entrances = new ContentBloc(() => this.service.getPiazzaItemEntranceList())
  readonly recommendedAuthors = new ContentBloc(() => this.service.getRecommendProspectAuthorList())
  readonly recommendedAuthorType = new ValueSubject<RecommendedAuthorType>('plan')
  readonly selectedFilterType = new ValueSubject(ArticleFilterType.recommended)
  /** Undefined for both sports. */
  readonly selectedSportsType = new ValueSubject<SportsType | undefined>(undefined)
  private readonly service: IProspectRemoteService
  private readonly otherUsers: Subscription
  private reportedAuthorType?: RecommendedAuthorType

  constructor(
    service: IProspectRemoteService,
    currentUser: ICurrentUserService,
    followUserService: IFollowUserService,
  ) {
    super(FollowedUserType.prospect, followUserService, articleId)
    this.service = service
    this.otherUsers = laterUserIds(currentUser).subscribe((userId) => this.changeUser(userId))
  }

  setSelectedFilterType(type: ArticleFilterType): void {
    if (type === this.selectedFilterType.value) return
    this.selectedFilterType.next(type)
    this.beginAnew()
  }

  setSelectedSportsType(type: SportsType | undefined): void {
    if (type === this.selectedSportsType.value) return
    this.selectedSportsType.next(type)
    this.beginAnew()
  }

  /**
   * Reports a kind of authors once when it is shown. The authors leave the screen with each change of the filter, and
   * their return must not count again.
   */
  reportAuthorType(type: RecommendedAuthorType): void {
    if (type === this.reportedAuthorType) return
    this.reportedAuthorType = type
    UmengEventHelper.addEvent(authorEvents[type])
  }

  override dispose(): void {
    this.otherUsers.unsubscribe()
    super.dispose()
    this.entrances.dispose()
    this.recommendedAuthors.dispose()
    this.recommendedAuthorType.close()
    this.selectedFilterType.close()
    this.selectedSportsType.close()
    this.service.dispose()
  }

  protected async getPage(pageIndex?: number) {
    if (pageIndex === undefined) this.loadEntrances()
    const filter = this.selectedFilterType.value
    const sport = this.selectedSportsType.value
    return toFollowedArticles(await this.service.getPiazzaArticleList(filter, sport, pageIndex))
  }

  protected override hear(userId: number, news: Partial<FollowedArticle>): void {
    if (this.isOfFollowed) super.hear(userId, news)
  }

  protected override withNews(article: FollowedArticle): FollowedArticle {
    return this.isOfFollowed ? super.withNews(article) : article
  }

  private get isOfFollowed(): boolean {
    return this.selectedFilterType.value === ArticleFilterType.following
  }

  private loadEntrances(): void {
    const { content, contentProgress } = this.entrances
    if (!content.value && !(contentProgress.value instanceof InProgress)) void this.entrances.load()
  }

  /** Removes the articles of authors whom the previous user followed. All other lists are the same for every user. */
  private changeUser(userId: number | undefined): void {
    if (!this.isOfFollowed) return
    if (userId === undefined) this.setSelectedFilterType(ArticleFilterType.recommended)
    else this.beginAnew()
  }
}
