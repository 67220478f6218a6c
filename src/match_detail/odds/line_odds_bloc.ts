import type { IDispose } from '#/framework/vq/dispose.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'

/** The requests that a sport brings. `F` is the type of the part of the match that is asked for. */
export interface LineOddsSource<F, C> {
  companies(filter: F): Loaded<readonly LetGoalOverUnderOddsModel[]>
  history(oddsId: number, filter: F): Loaded<readonly C[]>
}

/** The lines of all bookmakers for one part of a match, and the history of the chosen line. */
export class LineOddsBloc<F, C> implements IDispose {
  readonly companies: ChosenContent<F, readonly LetGoalOverUnderOddsModel[]>
  /** The history of the chosen line. Without a chosen line, no request is sent. */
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

  /** Chooses the line whose history is shown. Choosing the same line again closes its history. */
  readonly setCurrentSelectOddsId = (oddsId: number): void => {
    this.history.choose(oddsId === this.history.chosen.value ? undefined : oddsId)
  }

  /** Loads the lines and the history again. The old ones stay until the new ones have come. */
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
