import type { IdModel } from '#/core/contract/id_model.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, type Result } from '#/framework/vq/result.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { LiveChangeService, type LiveChangeServiceOptions } from '#/match/live/live_change_service.ts'
import { LiveService, type LiveServiceOptions } from '#/match/live/live_service.ts'
import type { ScoreSchedule } from '#/match_score/sport_list.ts'

export interface LiveScoreRemote<S extends ScoreSchedule, C extends IdModel, L extends number> {
  getLiveScore(language: LanguageType, listType: L): Promise<Result<S[]>>
  getLiveScoreChange(language: LanguageType): Promise<Result<C[]>>
}

interface SportParts<S extends ScoreSchedule, C extends IdModel, K, L extends number> {
  remote: LiveScoreRemote<S, C, L>
  /** Nothing is fetched before it has a value. */
  languageType: ValueSubject<LanguageType | undefined>
  update: (match: S['match'], change: C, language: LanguageType | undefined) => ReadonlySet<K>
}

type SportLiveServiceOptions<S extends ScoreSchedule, C extends IdModel, K, L extends number> = SportParts<
  S,
  C,
  K,
  L
> &
  Omit<LiveServiceOptions<C, L>, 'changeService'> &
  LiveChangeServiceOptions

class SportLiveChangeService<C extends IdModel> extends LiveChangeService<C> {
  protected readonly loadData: () => Promise<C[]>

  constructor(options: LiveChangeServiceOptions, loadData: () => Promise<C[]>) {
    super(options)
    this.loadData = loadData
  }
}

/** The live list of one sport, with its own poll of the changes. */
export class SportLiveService<
  S extends ScoreSchedule,
  C extends IdModel,
  K,
  L extends number,
> extends LiveService<S['match'], S, C, K, L> {
  private readonly parts: SportParts<S, C, K, L>
  private readonly changeService: LiveChangeService<C>

  constructor(options: SportLiveServiceOptions<S, C, K, L>) {
    const { remote, languageType } = options
    const changeService = new SportLiveChangeService(options, async () =>
      dataOrThrow(await remote.getLiveScoreChange(languageType.value!)),
    )
    super({ ...options, changeService })
    this.parts = options
    this.changeService = changeService
  }

  updateMatch(match: S['match'], change: C): ReadonlySet<K> {
    return this.parts.update(match, change, this.parts.languageType.value)
  }

  protected async loadData(): Promise<S[]> {
    const { remote, languageType } = this.parts
    return dataOrThrow(await remote.getLiveScore(languageType.value!, this.scheduleListTypeController.value))
  }

  override dispose(): void {
    this.changeService.dispose()
    super.dispose()
  }
}
