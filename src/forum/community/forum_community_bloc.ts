/*
 * Loads the topics of the chosen category and, alongside them, the head that offers the
 * categories. On the first load the topics wait for the head, so that they can be requested for
 * its first category. Later loads use the current choice at once, and the head asks for another
 * load if that choice changes.
 */
import type { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { FeedHead } from '#/forum/feed/feed_head.ts'
import type { CommunityHeadModel, ForumTopicItemModel } from '#/forum/model/feed_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { wait } from '#/framework/vq/wait.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

/** How long the first topics wait for the categories. After that, topics of all categories are loaded. */
const longestHeadWaitMs = 5000

/** The topics of one category, with boards and hot matches above them. */
export class ForumCommunityBloc extends RxContentBloc<ForumTopicItemModel[]> {
  readonly head: FeedHead<CommunityHeadModel>
  private readonly service: IForumRemoteService
  private readonly app: IAppService

  constructor(service: IForumRemoteService, app: IAppService) {
    super()
    this.service = service
    this.app = app
    this.head = new FeedHead(
      () => service.getCommunityHead(),
      () => {
        // This calls the load of the base class, because the own one would request the head again.
        // Clearing the content removes the rows of the previous category while the new ones load.
        void super.load()
        this.content.next(undefined)
      },
    )
  }

  override load(onError?: OnLoadError) {
    void this.head.load()
    return super.load(onError)
  }

  override dispose(): void {
    super.dispose()
    this.head.dispose()
    this.service.dispose()
  }

  protected async getContentData() {
    // This joins the request that load has just started. The filter must be read after the wait,
    // since reading it also turns on reloads for later changes of category.
    if (!this.head.content.value) await Promise.race([this.head.load(), wait(longestHeadWaitMs)])
    const language = this.app.languageType.value ?? LanguageType.mandarin
    return this.service.getCommunityTopicList(this.head.filterForFeed(), language)
  }
}
