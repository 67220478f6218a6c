/*
 * Fetches the hub's tabs, hot matches, chat rooms and news from the server. Each method pairs an
 * address with a reader that decodes the protobuf payload by its schema and maps it to models, and
 * `getBytes` brings the two together into a `Result`. The models are plain values, so callers do
 * not handle protobuf messages.
 */
import { fromPayload, RemoteService, toReadablePaging } from '#/core/http/remote_service.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type Paging, toPaging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import { type ChatRoomModel, toChatRoomModel } from '#/hub/chat_room/chat_room_model.ts'
import { type HubTabModel, toHubTabModel } from '#/hub/main/hub_tab_model.ts'
import { type MatchInfoModel, toMatchInfoModel } from '#/hub/main/match_info_model.ts'
import {
  type NewsDetailModel,
  type NewsModel,
  toNewsDetailModel,
  toNewsModel,
} from '#/hub/news/news_model.ts'
import { ChatRoomListSchema } from '#/hub/protos/chat_rooms_pb.ts'
import { HotMatchListSchema, TabListSchema } from '#/hub/protos/main_pb.ts'
import { NewsDetailSchema, NewsListSchema } from '#/hub/protos/news_pb.ts'

/** Loads what the hub shows. Comments, likes and follows on an article go through `IPostService`. */
export interface IHubRemoteService extends IDispose {
  getHubTabs(): Promise<Result<HubTabModel[]>>
  getHotMatchList(): Promise<Result<MatchInfoModel[]>>
  /**
   * Leave out `pageIndex` for the first page. Later pages take the `nextPageIndex` of the one
   * before, which is undefined after the last.
   */
  getChatRooms(pageIndex?: number): Promise<Result<Paging<ChatRoomModel>>>
  /** `tag` is the `tab` of a `HubTabModel`. */
  getNewsList(tag: number, pageIndex?: number): Promise<Result<Paging<NewsModel>>>
  getNewsDetail(newsId: number): Promise<Result<NewsDetailModel>>
}
/**
 * A type and a value may share a name, so a single import serves both as the interface and as the
 * key for the container.
 */
export const IHubRemoteService = serviceKey<IHubRemoteService>('hub.IHubRemoteService')

export class HubRemoteService extends RemoteService implements IHubRemoteService {
  getHubTabs(): Promise<Result<HubTabModel[]>> {
    const read = fromPayload(TabListSchema, ({ itemList }) => convertReadable(itemList, toHubTabModel))
    return this.getBytes('/newsplus/tabs?api=2', read)
  }

  getHotMatchList(): Promise<Result<MatchInfoModel[]>> {
    // `toMatchInfoModel` throws for an unknown sport. Converting entry by entry drops that match
    // and keeps the others.
    const read = fromPayload(HotMatchListSchema, ({ scheduleList }) =>
      convertReadable(scheduleList, toMatchInfoModel),
    )
    return this.getBytes('/news/GetHotNewsSchedules?api=2', read)
  }

  getChatRooms(pageIndex?: number): Promise<Result<Paging<ChatRoomModel>>> {
    // The rest pattern takes `roomList` out and leaves the paging fields in `page`.
    // `toChatRoomModel` returns undefined for a room that cannot be shown, such as one without a
    // team, and the filter removes it. The next index depends on the server's numbers, not on how
    // many rooms remain.
    const read = fromPayload(ChatRoomListSchema, ({ roomList, ...page }) =>
      toPaging(
        convertReadable(roomList, toChatRoomModel).filter((room) => room !== undefined),
        page,
      ),
    )
    // An undefined `pageIndex` is left out: the first call ends in `?api=2`, and one for page 2 in
    // `?api=2&pageIndex=2`.
    return this.getBytes(withQuery('/chat/LiveRoomList', { api: 2, pageIndex }), read)
  }

  getNewsList(tag: number, pageIndex?: number): Promise<Result<Paging<NewsModel>>> {
    // The whole message is passed as the last argument because it also carries the page's index
    // and count.
    const read = fromPayload(NewsListSchema, (page) => toReadablePaging(page.newsList, toNewsModel, page))
    return this.getBytes(withQuery('/newsPlus/Index', { tag, pageIndex }), read)
  }

  getNewsDetail(newsId: number): Promise<Result<NewsDetailModel>> {
    // The server calls the article's id `themeId` in the request.
    const address = withQuery('/newsplus/NewsDetail', { themeId: newsId })
    return this.getBytes(address, fromPayload(NewsDetailSchema, toNewsDetailModel))
  }
}
