import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'

/** What a sport asks its servers for. `F` chooses the part of the match. */
export interface LineOddsSource<F, C> {
  companies(filter: F): Loaded<readonly LetGoalOverUnderOddsModel[]>
  history(oddsId: number, filter: F): Loaded<readonly C[]>
}

/** The lines of all bookmakers for one part of a match, and the history of one of them. */
export class LineOddsBloc<F, C> implements IDispose {
  readonly companies: ChosenContent<F, readonly LetGoalOverUnderOddsModel[]>
  /** Of the chosen line; nothing is asked for while there is none. */
  readonly history: ChosenContent<number | undefined, readonly C[]>

  constructor(source: LineOddsSource<F, C>, filter: F) {
    this.companies = new ChosenContent(filter, (filter) => source.companies(filter))
    this.history = new ChosenContent<number | undefined, readonly C[]>(undefined, async (oddsId) =>
      oddsId === undefined ? [] : source.history(oddsId, this.companies.chosen.value),
    )
  }

  readonly setFilter = (filter: F): void => {
    this.closeHistory()
    this.companies.choose(filter)
  }

  /** A second tap on a line closes its history. */
  readonly setCurrentSelectOddsId = (oddsId: number): void => {
    this.history.choose(oddsId === this.history.chosen.value ? undefined : oddsId)
  }

  /** What has come stays until there is something newer. */
  readonly refresh = async (): Promise<unknown> => {
    if (this.history.chosen.value !== undefined) void this.history.load()
    return this.companies.load()
  }

  readonly closeHistory = (): void => this.history.choose(undefined)

  dispose(): void {
    this.companies.dispose()
    this.history.dispose()
  }
}
