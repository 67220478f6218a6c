/*
 * Loads what surrounds the feeds, with the menu as its own content and the authors in an inner
 * bloc that has its own state. Disposing it ends both, and the service with them.
 */
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import type { ProspectMenuModel } from '#/prospect/model/menu_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

/** The menu of the feeds, and the popular authors above them. Both load together. */
export class ArticleMainBloc extends RxContentBloc<ProspectMenuModel> {
  readonly hotAuthors: ContentBloc<AuthorModel[]>
  private readonly service: IProspectRemoteService

  constructor(service: IProspectRemoteService) {
    super()
    this.service = service
    this.hotAuthors = new ContentBloc(() => service.fetchHotAuthor())
  }

  override dispose(): void {
    super.dispose()
    this.hotAuthors.dispose()
    this.service.dispose()
  }

  protected getContentData() {
    // Not awaited, so slow or failing authors don't hold up the menu. As it happens here, a reload
    // of the menu refreshes the authors too.
    void this.hotAuthors.load()
    return this.service.fetchProspectMenu()
  }
}
