import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type {
  TeamHomepageScheduleModel,
  TeamSchedulePage,
} from '#/match_detail/team/team_homepage_schedule_model.ts'

type AskForPage = (language: LanguageType, page?: string) => Promise<TeamSchedulePage>

/**
 * The matches of a team in one year, or in all years. The list begins in the middle, and more pages can be loaded at
 * both ends.
 */
export class TeamScheduleBloc extends RxPagingBloc<TeamHomepageScheduleModel, string> {
  /** The years that the user can choose. Some pages leave them out, and the last known ones then stay. */
  readonly years = new ValueSubject<readonly number[]>([])
  private readonly app: IAppService
  private readonly remote: IDispose
  private readonly ask: AskForPage

  constructor(services: ObjectContainer, remote: IDispose, ask: AskForPage) {
    super()
    this.app = services.getRequired(IAppService)
    this.remote = remote
    this.ask = ask
  }

  override dispose(): void {
    this.remote.dispose()
    this.years.close()
    super.dispose()
  }

  protected async getPagingData(page?: string) {
    const language = this.app.languageType.value ?? LanguageType.mandarin
    const { rows, next, previous, years } = await this.ask(language, page)
    if (years.length > 0) this.years.next(years)
    return new Paging(rows, next, previous)
  }
}
