import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import type { OpOddsDetailModel, OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'

/** The requests that a sport brings. */
export interface OpOddsSource {
  companies(): Loaded<readonly OpOddsModel[]>
  history(oddsId: number): Loaded<readonly OpOddsDetailModel[]>
}

/** The odds of all bookmakers on the winner, and the history of one of them. */
export class MatchDetailOpOddsBloc extends RxContentBloc<readonly OpOddsModel[]> {
  /** The ids of the bookmakers to show, on every match. An empty list means all of them. */
  readonly selectedCompanyIdList: SeededSubject<readonly string[]>
  /** The history of the chosen bookmaker. Without a chosen bookmaker, no request is sent. */
  readonly history = new ChosenContent<OpOddsModel | undefined, readonly OpOddsDetailModel[]>(
    undefined,
    async (company) => (company ? this.source.history(company.oddsId) : []),
  )
  private readonly source: OpOddsSource
  private readonly storage: IStorage
  private readonly storageKey: string

  constructor(source: OpOddsSource, storage: IStorage, storageKey: string) {
    super()
    this.source = source
    this.storage = storage
    this.storageKey = storageKey
    this.selectedCompanyIdList = new ValueSubject<readonly string[]>(storage.getStringList(storageKey))
  }

  readonly setSelectedCompanyIdList = (ids: readonly string[]): void => {
    this.selectedCompanyIdList.next(ids)
    void tellUnlessKept(this.storage.putStringList(this.storageKey, [...ids]))
  }

  readonly showOddsDetail = (company: OpOddsModel): void => this.history.choose(company)

  readonly closeOddsDetail = (): void => this.history.choose(undefined)

  /** Loads the odds and the history again. The old ones stay until the new ones have come. */
  readonly refresh = (): Promise<unknown> => {
    if (this.history.chosen.value) void this.history.load()
    return this.load()
  }

  override dispose(): void {
    super.dispose()
    this.history.dispose()
    this.selectedCompanyIdList.close()
  }

  protected getContentData(): Loaded<readonly OpOddsModel[]> {
    return this.source.companies()
  }
}
