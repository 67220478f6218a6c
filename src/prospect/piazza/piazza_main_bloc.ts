import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import { articleId } from '#/prospect/view/article_list.tsx'

/** The articles of the home tab, and the entrances above them. Neither waits for the other. */
export class PiazzaMainBloc extends RxPagingBloc<ArticleSimpleDetailModel> {
  /** All that the server sent: which of them are open may change. */
  readonly entrances = new ContentBloc(() => this.service.getPiazzaItemEntranceList())
  readonly selectedFilterType = new ValueSubject(ArticleFilterType.recommended)
  /** Nothing for both. */
  readonly selectedSportsType = new ValueSubject<SportsType | undefined>(undefined)
  private readonly service: IProspectRemoteService
  private readonly users: { unsubscribe(): void }

  constructor(service: IProspectRemoteService, currentUser: ICurrentUserService) {
    super(articleId)
    this.service = service
    this.users = laterUserIds(currentUser).subscribe((userId) => this.followUser(userId))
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

  override dispose(): void {
    this.users.unsubscribe()
    super.dispose()
    this.entrances.dispose()
    this.selectedFilterType.close()
    this.selectedSportsType.close()
    this.service.dispose()
  }

  protected getPagingData(pageIndex?: number) {
    if (pageIndex === undefined) this.loadEntrances()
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

  /** What the former user follows must not stay. The other articles are the same for all. */
  private followUser(userId: number | undefined): void {
    if (this.selectedFilterType.value !== ArticleFilterType.following) return
    if (userId === undefined) this.setSelectedFilterType(ArticleFilterType.recommended)
    else this.beginAnew()
  }

  private beginAnew(): void {
    // In this order, or the empty list would say for a moment that there is nothing.
    void this.reload()
    this.listItems.next([])
  }
}
