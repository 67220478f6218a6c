import { type RouteArguments, RouterPage } from '#/framework/vq_router2/router_page.ts'
import { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'

/** A view of one line with the match's live score. It stands in a floating window, not on a page of its own. */
class MatchFloatingScore extends RouterPage {
  readonly match: FloatingWindowMatchModel

  constructor(match: FloatingWindowMatchModel) {
    super()
    this.match = match
  }

  override toJson() {
    return { match: JSON.stringify(FloatingWindowMatchModel.toJson(this.match)) }
  }
}

const matchOf = (query: RouteArguments) => FloatingWindowMatchModel.fromJson(JSON.parse(query.match!))

/** The area with the football scores has its view. */
export class MatchScoreFootballFloatingScore extends MatchFloatingScore {
  static override readonly routeName = 'MatchScoreFootballFloatingScore'
  static fromJson = (query: RouteArguments) => new MatchScoreFootballFloatingScore(matchOf(query))
}

/** The area with the basketball scores has its view. */
export class MatchScoreBasketballFloatingScore extends MatchFloatingScore {
  static override readonly routeName = 'MatchScoreBasketballFloatingScore'
  static fromJson = (query: RouteArguments) => new MatchScoreBasketballFloatingScore(matchOf(query))
}
