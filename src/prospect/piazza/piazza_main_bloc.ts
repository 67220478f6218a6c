import { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { FollowUserModel, IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import { articleId } from '#/prospect/view/article_list.tsx'

export type RecommendedAuthorType = 'prospect' | 'plan' | 'guess'

const authorEvents: Readonly<Record<RecommendedAuthorType, UmengEventType>> = {
  prospect: UmengEventType.piazzaProspectAuthor,
  plan: UmengEventType.piazzaPlanAuthor,
  guess: UmengEventType.piazzaGuessAuthor,
}

/** The articles of the home tab 广场, and the links to other features above them. Neither waits for the other. */
export class PiazzaMainBloc extends RxPagingBloc<ArticleSimpleDetailModel> {
  /** All links that the server sent. The view leaves out the features that are switched off at the moment. */
  readonly entrances = new ContentBloc(() => this.service.getPiazzaItemEntranceList())
  readonly recommendedAuthors = new ContentBloc(() => this.service.getRecommendProspectAuthorList())
  readonly recommendedAuthorType = new ValueSubject<RecommendedAuthorType>('plan')
  readonly selectedFilterType = new ValueSubject(ArticleFilterType.recommended)
  /** Undefined for both sports. */
  readonly selectedSportsType = new ValueSubject<SportsType | undefined>(undefined)
  private readonly service: IProspectRemoteService
  private readonly subscriptions = new Subscription()
  private isStale = false
  private reportedAuthorType?: RecommendedAuthorType

  constructor(
    service: IProspectRemoteService,
    currentUser: ICurrentUserService,
    { followUserController }: IFollowUserService,
  ) {
    super(articleId)
    this.service = service
    this.subscriptions.add(laterUserIds(currentUser).subscribe((userId) => this.changeUser(userId)))
    this.subscriptions.add(followUserController.subscribe((change) => this.hearOfFollow(change)))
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

  /**
   * Loads again if the user has followed or unfollowed authors since the last load. Call it only when the user wouldn't
   * lose their place in the list.
   */
  renew(): void {
    if (this.isStale) void this.reload()
  }

  override dispose(): void {
    this.subscriptions.unsubscribe()
    super.dispose()
    this.entrances.dispose()
    this.recommendedAuthors.dispose()
    this.recommendedAuthorType.close()
    this.selectedFilterType.close()
    this.selectedSportsType.close()
    this.service.dispose()
  }

  protected getPagingData(pageIndex?: number) {
    if (pageIndex === undefined) {
      this.isStale = false
      this.loadEntrances()
    }
    return this.service.getPiazzaArticleList(
      this.selectedFilterType.value,
      this.selectedSportsType.value,
      pageIndex,
    )
  }

  private loadEntrances(): void {
    const { content, contentProgress } = this.entrances
    if (!content.value && !(contentProgress.value instanceof InProgress)) void this.entrances.load()
  }

  /** Removes the articles of authors whom the previous user followed. All other lists are the same for every user. */
  private changeUser(userId: number | undefined): void {
    if (this.selectedFilterType.value !== ArticleFilterType.following) return
    if (userId === undefined) this.setSelectedFilterType(ArticleFilterType.recommended)
    else this.beginAnew()
  }

  private hearOfFollow({ userId, isFollowed, kind = FollowedUserType.prospect }: FollowUserModel): void {
    if (kind !== FollowedUserType.prospect || this.selectedFilterType.value !== ArticleFilterType.following)
      return
    const others = this.currentListItems.filter(({ author }) => author?.id !== userId)
    const isListed = others.length < this.currentListItems.length
    // Every opened article reports whether its author is followed, even if nothing has changed. Such a report is
    // ignored, unless a load is running: its answer may be older.
    if (isFollowed === isListed && !(this.pagingProgress.value instanceof InProgress)) return
    this.isStale = true
    if (!isFollowed) this.listItems.next(others)
  }
}
