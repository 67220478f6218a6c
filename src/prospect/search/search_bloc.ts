/*
 * Loads the articles found for one keyword page by page and publishes the authors found with them.
 * Paging comes from the base class, which asks `getPagingData` for each page. The authors take a
 * second path: `reload` picks them out of the result that it passes on. The keyword is fixed, so
 * another search needs another bloc.
 */
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import {
  type SearchArticleModel,
  type SearchAuthorModel,
  SearchResultModel,
} from '#/prospect/model/search_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

/** An article and a forum topic may have the same id. */
export const foundKey = ({ from, articleId }: SearchArticleModel): string => `${from}-${articleId}`

/** The results of one search. */
export class SearchBloc extends RxPagingBloc<SearchArticleModel> {
  /** The authors come with the first page. They stand above all articles. */
  readonly authors = new ValueSubject<readonly SearchAuthorModel[]>([])
  private readonly service: IProspectRemoteService
  private readonly keyword: string

  /**
   * The base class gets `foundKey` because ids alone aren't unique here: article 1 and topic 1
   * become "1-1" and "2-1". The fields are set only after `super`, so the base constructor can't
   * use `getPagingData` yet.
   */
  constructor(service: IProspectRemoteService, keyword: string) {
    super(foundKey)
    this.service = service
    this.keyword = keyword
  }

  override async reload(onError?: OnLoadError) {
    const result = await super.reload(onError)
    // After a failure the authors stay as they were. The second check also tells TypeScript that
    // the data has `authors`.
    if (result instanceof Success && result.data instanceof SearchResultModel)
      this.authors.next(result.data.authors)
    return result
  }

  /**
   * The bloc disposes the service it was given, so that service mustn't be shared with anything
   * that lives longer.
   */
  override dispose(): void {
    super.dispose()
    this.authors.close()
    this.service.dispose()
  }

  /**
   * Without a `pageIndex` the service asks for the first page.
   */
  protected getPagingData(pageIndex?: number) {
    return this.service.searchArticles(this.keyword, pageIndex)
  }
}
