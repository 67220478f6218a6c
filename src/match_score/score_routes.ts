/*
 * Declares the pages of the scores area as classes, where an instance stands for one page together
 * with its arguments. The static `routeName` identifies the page and is written out as text, so
 * that renaming a class doesn't change its route. For the pages of a single sport, `toJson` gives
 * the arguments and `fromJson` builds the page again from a query, in which a boolean has become
 * text.
 */
import type { SportsType } from '#/core/type/sports_type.ts'
import { type RouteArguments, RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'

/** The scores tab of the home page. */
export class MatchScoreScoreMain extends RouterPage {
  static override readonly routeName = 'MatchScoreScoreMain'
}

export class MatchScoreSettingMain extends RouterPage {
  static override readonly routeName = 'MatchScoreSettingMain'
}

/** A page that the area of one sport has, and that also stands within the pages that both sports share. */
abstract class SportPage extends RouterPage {
  /** The page around it has the title. */
  readonly isDisableTitle: boolean

  constructor(isDisableTitle: boolean) {
    super()
    this.isDisableTitle = isDisableTitle
  }

  /**
   * Serves all four subclasses, as they add no fields. A subclass with an argument of its own has
   * to override this, or that argument is lost.
   */
  override toJson() {
    return { isDisableTitle: this.isDisableTitle }
  }
}

/**
 * Only the exact text `true` disables the title. With `false`, another spelling or no such
 * argument, the page keeps its own title.
 */
const isTitleDisabled = (query: RouteArguments) => query.isDisableTitle === 'true'

export class MatchScoreFootballScoreMain extends SportPage {
  static override readonly routeName = 'MatchScoreFootballScoreMain'
  /**
   * Each subclass has its own `fromJson`, since the abstract base can't be created. As an arrow
   * function that names its class, it can be handed on without its `this`.
   */
  static fromJson = (query: RouteArguments) => new MatchScoreFootballScoreMain(isTitleDisabled(query))
}

export class MatchScoreBasketballScoreMain extends SportPage {
  static override readonly routeName = 'MatchScoreBasketballScoreMain'
  static fromJson = (query: RouteArguments) => new MatchScoreBasketballScoreMain(isTitleDisabled(query))
}

export class MatchScoreFootballSetting extends SportPage {
  static override readonly routeName = 'MatchScoreFootballSetting'
  static fromJson = (query: RouteArguments) => new MatchScoreFootballSetting(isTitleDisabled(query))
}

export class MatchScoreBasketballSetting extends SportPage {
  static override readonly routeName = 'MatchScoreBasketballSetting'
  static fromJson = (query: RouteArguments) => new MatchScoreBasketballSetting(isTitleDisabled(query))
}

/** Articles that nobody asked for, at the end of an empty list. */
export class ProspectRandomArticleList extends RouterPage {
  static override readonly routeName = 'ProspectRandomArticleList'
  readonly sportsType: SportsType
  readonly height: number

  /**
   * There is no `fromJson` here, so the page is created in code, with both values at hand.
   */
  constructor(sportsType: SportsType, height: number) {
    super()
    this.sportsType = sportsType
    this.height = height
  }
}

/** Chooses the leagues of the custom lists. */
export class MatchDatabaseLeagueSelect extends RouterPage {
  static override readonly routeName = 'MatchDatabaseLeagueSelect'
  readonly defaultSportsType: SportsType
  /**
   * May be left out, and then the choice of the first page type is up to the page that is opened.
   */
  readonly defaultLeagueSelectPageType?: LeagueSelectPageType

  constructor(defaultSportsType: SportsType, defaultLeagueSelectPageType?: LeagueSelectPageType) {
    super()
    this.defaultSportsType = defaultSportsType
    this.defaultLeagueSelectPageType = defaultLeagueSelectPageType
  }

  /**
   * Without a page type, the key is still there with the value `undefined`, which `JSON.stringify`
   * drops.
   */
  override toJson() {
    const { defaultSportsType, defaultLeagueSelectPageType } = this
    return { defaultSportsType, defaultLeagueSelectPageType }
  }
}
