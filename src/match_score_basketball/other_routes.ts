import { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

/*
 * Pages of other areas that the basketball lists open.
 */

export class BasketballMatchDetail extends RouterPage {
  static override readonly routeName = 'BasketballMatchDetail'
  readonly matchId: number
  readonly initialType?: BasketballMatchDetailTabType
  readonly defaultOddsType?: OddsType

  constructor(matchId: number, initialType?: BasketballMatchDetailTabType, defaultOddsType?: OddsType) {
    super()
    this.matchId = matchId
    this.initialType = initialType
    this.defaultOddsType = defaultOddsType
  }

  override toJson() {
    const { matchId, initialType, defaultOddsType } = this
    return { matchId, initialType, defaultOddsType }
  }
}

/** The match told in words. */
export class BasketballTextLive extends RouterPage {
  static override readonly routeName = 'BasketballTextLive'
  readonly matchId: number

  constructor(matchId: number) {
    super()
    this.matchId = matchId
  }

  override toJson() {
    return { matchId: this.matchId }
  }
}

/** How the odds of a bookmaker on a match have moved. */
export class BasketbalOddsDetails extends RouterPage {
  static override readonly routeName = 'BasketbalOddsDetails'
  readonly matchId: number
  readonly oddsType: OddsType
  readonly companyId: number

  constructor(matchId: number, oddsType: OddsType, companyId: number) {
    super()
    this.matchId = matchId
    this.oddsType = oddsType
    this.companyId = companyId
  }

  override toJson() {
    const { matchId, oddsType, companyId } = this
    return { matchId, oddsType, companyId }
  }
}

export class MatchDatabaseBasketballDatabaseMain extends RouterPage {
  static override readonly routeName = 'MatchDatabaseBasketballDatabaseMain'
}
