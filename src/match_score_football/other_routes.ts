/*
 * Defines pages as classes that carry their parameters, each with a routeName and, if it has
 * parameters, a toJson that returns them under their names. A caller creates a page with its
 * values, and toJson later gives them in the form the target page expects. For one page that form
 * differs from the values held.
 */
import { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import type { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

/*
 * Pages of other areas that the football lists open.
 */

export class FootballMatchDetail extends RouterPage {
  static override readonly routeName = 'FootballMatchDetail'
  readonly matchId: number
  /**
   * Both defaults may be left out. As the constructor goes by position, a caller that wants only
   * an odds type has to pass undefined for the tab.
   */
  readonly defaultTab?: MatchDetailTabType
  readonly defaultOddsType?: OddsType

  constructor(matchId: number, defaultTab?: MatchDetailTabType, defaultOddsType?: OddsType) {
    super()
    this.matchId = matchId
    this.defaultTab = defaultTab
    this.defaultOddsType = defaultOddsType
  }

  override toJson() {
    const { matchId, defaultTab, defaultOddsType } = this
    return { matchId, defaultTab, defaultOddsType }
  }
}

/** How the odds of a lottery on a match have moved. */
export class FootballJcOddsDetail extends RouterPage {
  static override readonly routeName = 'FootballJcOddsDetail'
  readonly matchId: number
  readonly oddsType: FootballJcOddsType

  constructor(matchId: number, oddsType: FootballJcOddsType) {
    super()
    this.matchId = matchId
    this.oddsType = oddsType
  }

  override toJson() {
    // The type goes out unchanged, as it already has the numbers of FootballJcOddsType.
    return { matchId: this.matchId, oddsType: this.oddsType }
  }
}

/** Its kinds of odds have numbers of their own. */
const bookmakerOddsTypes: Readonly<Record<OddsType, number>> = { 1: 1, 2: 2, 3: 4 }

/** How the odds of a bookmaker on a match have moved. */
export class FootballSBOddsDetail extends RouterPage {
  static override readonly routeName = 'FootballSBOddsDetail'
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
    // Only the output is translated, while the field keeps the OddsType. Type 3 goes out as 4, and
    // 1 and 2 stay as they are.
    return { matchId, oddsType: bookmakerOddsTypes[oddsType], companyId }
  }
}

/**
 * Takes no parameters, so it needs neither a constructor nor a toJson of its own.
 */
export class MatchDatabaseFootballDatabaseMain extends RouterPage {
  static override readonly routeName = 'MatchDatabaseFootballDatabaseMain'
}
