import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import type { OpOddsDetailModel, OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'

/** What a sport asks its servers for. */
export interface OpOddsSource {
  companies(): Loaded<readonly OpOddsModel[]>
  history(oddsId: number): Loaded<readonly OpOddsDetailModel[]>
}

/** What all bookmakers pay on the winner, and the history of one of them. */
export class MatchDetailOpOddsBloc extends RxContentBloc<readonly OpOddsModel[]> {
  /** The bookmakers to show on every match; all of them while there is none. */
  readonly selectedCompanyIdList: SeededSubject<readonly string[]>
  /** Of the chosen bookmaker; nothing is asked for while there is none. */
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

  /** What has come stays until there is something newer. */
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
