import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import { livePhase } from '#/match_detail/live/live_request.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { footballMatchSport } from '#/match_detail_football/football_match_sport.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import type { VqTxtLive } from '#/match_detail_football/protos/live_pb.ts'
import type { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'

export interface FootballTextLiveModel {
  readonly liveId: number
  readonly content: string
}

const pauseMs = 10_000

const toFootballTextLiveModels = ({ txtLives }: VqTxtLive): FootballTextLiveModel[] =>
  txtLives.map(({ liveId, content }) => ({ liveId, content }))

/** The commentary on a match, the newest line first. While the match runs, new lines are added on top. */
export class FootballTextLiveBloc extends RxPagingBloc<FootballTextLiveModel> {
  readonly live: LiveRequests
  private readonly remote: FootballLiveRemote
  private readonly matchId: number
  private readonly app: IAppService
  /** The language of the lines in the list. */
  private shownLanguage: LanguageType | undefined

  constructor(
    services: ObjectContainer,
    remote: FootballLiveRemote,
    matchId: number,
    header: ValueSubject<MatchBaseModel>,
  ) {
    super()
    this.remote = remote
    this.matchId = matchId
    this.app = services.getRequired(IAppService)
    this.live = new LiveRequests(services, {
      phase: () => livePhase(header.value && footballMatchSport.summary(header.value, matchId)),
      isFinal: () => true,
    })
    this.live.add(
      (language) => this.fetchNews(language),
      (lines) => this.addNews(lines),
      { pauseMs },
    )
  }

  override dispose(): void {
    this.live.dispose()
    this.remote.dispose()
    super.dispose()
  }

  /** Loads a page of lines. A page is asked for by the last line of the page before it. */
  protected async getPagingData(lastId?: number): Promise<Result<Paging<FootballTextLiveModel>>> {
    const language = this.app.languageType.value ?? LanguageType.mandarin
    const result =
      lastId === undefined
        ? await this.remote.fetchTextLive(language, this.matchId)
        : await this.remote.fetchTextLiveHistory(language, lastId, this.matchId)
    if (result instanceof Failure) return result
    if (lastId === undefined) this.shownLanguage = language
    const lines = toFootballTextLiveModels(result.data)
    return new Success(new Paging(lines, lines.at(-1)?.liveId))
  }

  /** The newest lines. The result is empty if the list itself had to be loaded again. */
  private async fetchNews(language: LanguageType): Promise<Result<FootballTextLiveModel[]>> {
    if (this.shownLanguage !== language) {
      // The view has already begun the first load, so this request joins it.
      const result = await (this.shownLanguage === undefined ? this.loadNext() : this.reload())
      return result instanceof Failure ? result : new Success([])
    }
    const result = await this.remote.fetchTextLive(language, this.matchId)
    return result instanceof Failure ? result : new Success(toFootballTextLiveModels(result.data))
  }

  private addNews(lines: readonly FootballTextLiveModel[]): void {
    const known = new Set(this.currentListItems.map(({ liveId }) => liveId))
    const news = lines.filter(({ liveId }) => !known.has(liveId))
    if (news.length === 0) return
    // If no line is known, lines in between may be missing. So the whole list is loaded again.
    if (news.length === lines.length) void this.reload()
    else this.listItems.next([...news, ...this.currentListItems])
  }
}
