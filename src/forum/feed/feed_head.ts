import type { PlateHeadModel } from '#/forum/model/feed_models.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

/** The data above a feed: the boards, and the categories. The feed shows the topics of one category. */
export class FeedHead<H extends PlateHeadModel> implements IDispose {
  readonly content = new ValueSubject<H | undefined>(undefined)
  /** The type of the chosen category. Undefined while there are no categories. */
  readonly selectedFilter = new ValueSubject<number | undefined>(undefined)
  private readonly fetch: () => Promise<Result<H>>
  private readonly reloadFeed: () => void
  private running: Promise<Result<H>> | undefined
  private isFeedAsked = false

  constructor(fetch: () => Promise<Result<H>>, reloadFeed: () => void) {
    this.fetch = fetch
    this.reloadFeed = reloadFeed
  }

  /** Calls at the same time share one request. Two requests would undo each other's choice of the category. */
  load(): Promise<Result<H>> {
    this.running ??= this.request()
    return this.running
  }

  /** The category to request. After the first call, the feed loads again when the category changes. */
  filterForFeed(): number | undefined {
    this.isFeedAsked = true
    return this.selectedFilter.value
  }

  setFilter(type: number | undefined): void {
    if (type === this.selectedFilter.value) return
    this.selectedFilter.next(type)
    if (this.isFeedAsked) this.reloadFeed()
  }

  dispose(): void {
    this.content.close()
    this.selectedFilter.close()
  }

  private async request(): Promise<Result<H>> {
    const result = await this.fetch()
    this.running = undefined
    if (result instanceof Success) this.show(result.data)
    return result
  }

  private show(head: H): void {
    this.content.next(head)
    const isStillThere = head.categories.some(({ type }) => type === this.selectedFilter.value)
    if (!isStillThere) this.setFilter(head.categories[0]?.type)
  }
}
