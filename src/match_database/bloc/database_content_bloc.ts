import type { Unsubscribable } from 'rxjs'
import { Failure } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import type { DatabaseContentService } from '#/match_database/service/database_content_service.ts'

/**
 * The part of a sport's index that a page shows. It follows each new index:
 * `new DatabaseContentBloc(service, ({ countryList }) => countryList)`
 */
export class DatabaseContentBloc<T> extends RxContentBloc<T> {
  private readonly service: DatabaseContentService
  private readonly select: (index: DatabaseContentModel) => T
  private readonly following: Unsubscribable

  constructor(service: DatabaseContentService, select: (index: DatabaseContentModel) => T) {
    super()
    this.service = service
    this.select = select
    this.following = service.contentSubject.subscribe((index) => {
      if (index) this.content.next(select(index))
    })
  }

  override dispose(): void {
    super.dispose()
    this.following.unsubscribe()
  }

  protected async getContentData() {
    const result = await this.service.ensureLoaded()
    return result instanceof Failure ? result : this.select(this.service.contentSubject.value ?? result.data)
  }
}

/** Selects the leagues of one country in the index. */
export const leagueResultOf =
  (countryId: number) =>
  ({ leagueList }: DatabaseContentModel) =>
    leagueList.filter((league) => league.countryId === countryId)
