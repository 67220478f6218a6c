/*
 * Keeps the state of one feed: the user's filters, the menu they are chosen from, and the paged
 * rows with promotions set among the articles. A setter publishes a new choice and begins the
 * paging anew, and `getPagingData` reads the choice when it asks for a page. Promotions are taken
 * from the first page, remembered once that page has become the paging result, and set into the
 * later pages too.
 */
import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { dataOrThrow, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { ArticlePromotionModel, ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { ArticleFilterModel } from '#/prospect/model/menu_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

/** A promotion in the feed. Every page has the same promotions, so `page` tells their rows apart. */
export interface PromotionRow {
  readonly promotion: ArticlePromotionModel
  readonly page: number
}

export type FeedRow = ArticleSimpleDetailModel | PromotionRow

/**
 * The property `promotion` alone tells the two kinds apart, so an article model must not have one
 * of that name.
 */
export const isPromotion = (row: FeedRow): row is PromotionRow => 'promotion' in row

/**
 * The space keeps the two kinds of keys apart: article 7 has the key '7', and its promotion on
 * page 2 has '2 7'. Both can be in the list together.
 */
export const feedRowKey = (row: FeedRow): string =>
  isPromotion(row) ? `${row.page} ${row.promotion.articleId}` : String(row.content.id)

/** The user's filters for the feed. If `leagueIds` or `authorIds` is missing, nothing is left out by it. */
export interface ArticleChoice {
  readonly subMenu?: string
  /**
   * An empty list isn't the same as a missing one: `isNarrowed` counts it as a filter.
   */
  readonly leagueIds?: readonly number[]
  readonly authorIds?: readonly number[]
  readonly costType: number
}

/**
 * A page whose rows already include the promotions. It also carries the promotions as they were
 * received, because the next page needs them with their original places.
 */
class FeedPage extends Paging<FeedRow> {
  readonly promotions: readonly ArticlePromotionModel[]

  constructor(
    articles: readonly ArticleSimpleDetailModel[],
    promotions: readonly ArticlePromotionModel[],
    page: number,
    nextPageIndex?: number,
  ) {
    // Works on a copy, since `splice` would otherwise change the array of the reply.
    const rows: FeedRow[] = [...articles]
    for (const promotion of promotions) {
      // `pos` is an index into the rows as they are by now, with earlier promotions included, so
      // the order of the promotions matters. With articles a, b, c, d and promotions at 0 and 3,
      // the second one lands before c. A place equal to the length finds no row, so a promotion is
      // never put at the very end.
      const row = rows[promotion.pos]
      if (row && !isPromotion(row)) rows.splice(promotion.pos, 0, { promotion, page })
    }
    super(rows, nextPageIndex)
    this.promotions = promotions
  }
}

const costTypeKey = 'Prospect.prospectArticleCostType'
/**
 * This value means no filter by cost. It applies when nothing is stored, and `isNarrowed` compares
 * with it.
 */
const everyCostType = 0

/** The feed of one menu. When the user changes a filter, or another user logs in, it is emptied and loaded again. */
export class ArticleCategoryBloc extends RxPagingBloc<FeedRow> {
  readonly choice: SeededSubject<ArticleChoice>
  readonly filterMenu: ContentBloc<ArticleFilterModel>
  private readonly menuId: string
  private readonly service: IProspectRemoteService
  private readonly storage: IStorage
  private readonly subscriptions: readonly Subscription[]
  /**
   * Belongs to the feed whose pages are being shown, and is replaced when the first page of
   * another one completes.
   */
  private promotions: readonly ArticlePromotionModel[] = []

  constructor(
    menuId: string,
    firstSubMenu: string | undefined,
    service: IProspectRemoteService,
    storage: IStorage,
    currentUser: ICurrentUserService,
  ) {
    super(feedRowKey)
    this.menuId = menuId
    this.service = service
    this.storage = storage
    this.choice = new ValueSubject<ArticleChoice>({
      subMenu: firstSubMenu,
      costType: storage.getInt(costTypeKey, everyCostType),
    })
    // The filter menu depends on the menu id only, so it is loaded once here and not again when
    // the choice changes.
    this.filterMenu = new ContentBloc(() => service.fetchProspectFilterMenu(menuId))
    void this.filterMenu.load()
    this.subscriptions = [
      laterUserIds(currentUser).subscribe(() => this.beginAnew()),
      // Read from the progress, not from the reply: a late reply may belong to an earlier choice.
      this.pagingProgress.subscribe((progress) => {
        const page =
          progress instanceof Complete && progress.result instanceof Success && progress.result.data
        // Later pages carry this same array, so setting it again for them changes nothing.
        if (page instanceof FeedPage) this.promotions = page.promotions
      }),
    ]
  }

  setSelectedSubMenu(subMenu: string): void {
    // Selecting the current sub-menu again keeps the rows that are there.
    if (subMenu !== this.choice.value.subMenu) this.choose({ subMenu })
  }

  setSelectedLeagueIds(leagueIds: readonly number[] | undefined): void {
    // There is no comparison with the current ids, so setting an equal list loads the feed again.
    this.choose({ leagueIds })
  }

  setSelectedAuthorIds(authorIds: readonly number[] | undefined): void {
    this.choose({ authorIds })
  }

  /** The choice is stored for the next start of the app. */
  setCostType(costType: number): void {
    if (costType === this.choice.value.costType) return
    // The write isn't awaited, so the feed changes without waiting for the storage.
    void this.storage.putInt(costTypeKey, costType)
    this.choose({ costType })
  }

  override dispose(): void {
    super.dispose()
    for (const subscription of this.subscriptions) subscription.unsubscribe()
    this.choice.close()
    this.filterMenu.dispose()
    // The bloc ends the service it was given, so that service must not be shared with anything
    // that outlives the bloc.
    this.service.dispose()
  }

  protected async getPagingData(pageIndex?: number): Promise<Paging<FeedRow>> {
    // Read before the request, so a page is asked for with one consistent set of filters even if
    // the choice changes while it is under way.
    const { subMenu, leagueIds, authorIds, costType } = this.choice.value
    const query = { menu: this.menuId, subMenu, authorIds, sclassIds: leagueIds, articleCatagory: costType }
    const feed = dataOrThrow(await this.service.fetchArticleProList(query, pageIndex))
    // No page index means the first page, and only its promotions count. A later page takes the
    // remembered ones, whatever its own reply contains.
    const promotions = pageIndex === undefined ? feed.promotions : this.promotions
    // The first page is numbered 1 here, so its promotion 3 gets the key '1 3', and the one on the
    // page with index 2 gets '2 3'.
    return new FeedPage(feed.items, promotions, pageIndex ?? 1, feed.nextPageIndex)
  }

  private choose(change: Partial<ArticleChoice>): void {
    // The choice must change first, because the load that follows reads it. In the other order the
    // request could go out with the old filters.
    this.choice.next({ ...this.choice.value, ...change })
    this.beginAnew()
  }
}

/** Whether a filter leaves articles out. */
export const isNarrowed = ({ leagueIds, authorIds, costType }: ArticleChoice): boolean =>
  leagueIds !== undefined || authorIds !== undefined || costType !== everyCostType
