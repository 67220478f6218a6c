/*
 * Pages through the news with a given tag, identifying rows by `newsId`. Each page is fetched
 * first and then held until the hub lets rows show.
 */
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import type { NewsModel } from '#/hub/news/news_model.ts'
import type { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'

/** The news of one tab. */
export class NewsListBloc extends RxPagingBloc<NewsModel> {
  private readonly service: IHubRemoteService
  private readonly tag: number
  private readonly hub: HubMainBloc

  constructor(service: IHubRemoteService, tag: number, hub: HubMainBloc) {
    super(({ newsId }) => newsId)
    this.service = service
    this.tag = tag
    this.hub = hub
  }

  override dispose(): void {
    // The bloc owns the service it was given and disposes it last, so that service must not be
    // shared with others.
    super.dispose()
    this.service.dispose()
  }

  protected async getPagingData(pageIndex?: number) {
    const page = await this.service.getNewsList(this.tag, pageIndex)
    // Only the handing over of the page waits here; the request has already been answered.
    await this.hub.untilRowsMayShow()
    return page
  }
}
