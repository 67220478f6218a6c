import { integer, listOf } from '#/core/json/read_json.ts'
import { FeedHead } from '#/forum/feed/feed_head.ts'
import type { ForumPlateModel, ForumTopicItemModel, PlateHeadModel } from '#/forum/model/feed_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { dataOrThrow, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

const storageKey = 'selectPlateIds'

/** The topics of one category from all boards that the user has chosen. */
export class ForumPlateBloc extends RxPagingBloc<ForumTopicItemModel> {
  readonly head: FeedHead<PlateHeadModel>
  /** The ids of the chosen boards. They are stored for the next start of the app. */
  readonly selectPlate: ValueSubject<readonly number[]>
  private readonly service: IForumRemoteService
  private readonly storage: IStorage

  constructor(service: IForumRemoteService, storage: IStorage) {
    super(({ id }) => id)
    this.service = service
    this.storage = storage
    this.selectPlate = new ValueSubject(storage.get(storageKey, listOf(integer)) ?? [])
    this.head = new FeedHead(
      () => this.fetchHead(),
      () => this.beginAnew(),
    )
  }

  override reload(onError?: OnLoadError) {
    void this.head.load()
    return super.reload(onError)
  }

  /** Adds the board to the feed, or removes it. */
  chaneSelectPlate(pubId: number): void {
    const ids = this.selectPlate.value!
    this.setSelectPlateIds(ids.includes(pubId) ? ids.filter((id) => id !== pubId) : [...ids, pubId])
    this.beginAnew()
  }

  override dispose(): void {
    super.dispose()
    this.head.dispose()
    this.selectPlate.close()
    this.service.dispose()
  }

  protected async getPagingData(pageIndex?: number) {
    if (!this.head.content.value) dataOrThrow(await this.head.load())
    return this.service.getPlateTopicList(this.head.filterForFeed(), this.selectPlate.value!, pageIndex)
  }

  private async fetchHead() {
    const result = await this.service.getPlateHead()
    if (result instanceof Success) this.keepExisting(result.data.plates)
    return result
  }

  /**
   * Removes boards that no longer exist from the choice. They would count as chosen, and the user couldn't switch them
   * off.
   */
  private keepExisting(plates: readonly ForumPlateModel[]): void {
    const ids = plates.map(({ pubId }) => pubId)
    const chosen = this.selectPlate.value!
    const kept = chosen.filter((id) => ids.includes(id))
    if (kept.length > 0 && kept.length === chosen.length) return
    this.setSelectPlateIds(kept.length > 0 ? kept : ids)
    if (this.head.content.value) this.beginAnew()
  }

  private setSelectPlateIds(ids: readonly number[]): void {
    this.selectPlate.next(ids)
    void this.storage.put(storageKey, ids)
  }
}
