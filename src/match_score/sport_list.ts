import type { ReactNode } from 'react'
import type { AdvertListModel, AdvertModel } from '#/core/contract/advert_model.ts'
import type { IdModel } from '#/core/contract/id_model.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer, ServiceKey } from '#/framework/vq/object_container.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { StoredMatch } from '#/match/store/match_store.ts'
import type { ScoreEvent } from '#/match_score/alert/live_event_handle_service.ts'
import type { MatchRows } from '#/match_score/list/match_rows.ts'
import type { LiveScoreBloc } from '#/match_score/live/live_score_bloc.ts'
import type { FilterKinds, ScheduleFilterSelectedModel } from '#/match_score/live/schedule_filter.ts'
import type { OddsService, OddsSource } from '#/match_score/odds/odds_service.ts'
import type { OddsSettingModel, OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { ChangeTypeOf, MatchRow, MatchRowProps, ShownBelow } from '#/match_score/row/match_row.ts'
import type { ScoreRemote } from '#/match_score/score_remote_service.ts'
import type { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import type { FieldEnums } from '#/match_score/setting/stored_model.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

/**
 * What a sport provides for the score lists, in addition to `SportMatches`. The area of each sport creates one such
 * object and passes it to the views and blocs of this folder. A list type is a member of the sport's own enumeration.
 */
export interface SportList<
  S extends SportSchedule = SportSchedule,
  Row extends MatchRow = MatchRow,
  Filter extends ScheduleFilterSelectedModel = ScheduleFilterSelectedModel,
> extends SportMatches<S, StoredMatch> {
  /** Every lookup creates a new service. The caller must dispose of it. */
  readonly scoreRemote: ServiceKey<ScoreRemote<S, IdModel, number>>
  readonly liveSetting: ServiceKey<LiveSettingService<Row['setting']>>
  readonly oddsSetting: ServiceKey<OddsSettingService>
  readonly odds: ServiceKey<OddsService>

  defaultLiveSetting(channel: string): Row['setting']
  /** The enumerations of those settings that have one. */
  readonly settingEnums?: FieldEnums<Row['setting']>
  readonly defaultOddsSetting: OddsSettingModel
  /** The last part of the key under which the odds setting is stored. */
  readonly oddsSettingName: string
  /** Returns the source of the odds for a list type with this setting. */
  oddsSourceOf(listType: number, setting: OddsSettingModel): OddsSource
  /** Writes a change into its match and returns what is different now. */
  update(match: S['match'], change: IdModel, language: LanguageType | undefined): ReadonlySet<string>

  /** Draws the row of a match in the layout that the user has set. */
  Row(props: MatchRowProps<S, Row>): ReactNode
  /**
   * Provides the values that only this sport shows in the rows of a list. Passes them to `rows.setExtra` until it is
   * disposed.
   */
  createExtras?(rows: MatchRows<S, Row>, it: ObjectContainer): IDispose
  /** The kinds of changes that the rows highlight for a few seconds. */
  readonly markedChanges: readonly ChangeTypeOf<Row>[]
  /** The estimated height of everything below the match in its row, except for the note, in pixels. */
  heightBelow(match: S['match'], shown: ShownBelow<Row>): number

  /** The sport's name for this kind of bet. */
  oddsTitle(type: OddsType): string

  readonly listTypeEnum: object
  /** The list types that the user can choose, in the order in which they are shown. */
  readonly listTypes: readonly number[]
  listTypeTitle(listType: number): string
  /** The kinds of filters for a list. Only one of them is used at a time. */
  readonly filterKinds: FilterKinds<S>
  /** The key under which the filter of a list type is stored. */
  filterStorageKey(listType: number): string
  readonly allListType: number
  /** The list with the matches of the leagues that the user has chosen. */
  readonly customListType: number
  /** The lists of the lotteries. The user can let them show their lottery's own odds. */
  readonly lotteryListTypes: readonly number[]
  /** The lists that keep the order of the feed. */
  readonly unsortedListTypes: readonly number[]
  /** The lists that have the top leagues first. The servers tell which leagues these are. */
  readonly topLeagueListTypes: readonly number[]
  /** The place of a status in a sorted list. Running matches come first, so they have the lowest numbers. */
  statusRank(status: number): number

  /** The places of adverts in the live list: one after the `first` matches, then one after every `every` matches. */
  readonly advertPlaces: { readonly first: number; readonly every: number }
  adverts(list: AdvertListModel): {
    readonly live: readonly AdvertModel[]
    readonly topOfFollowed?: AdvertModel
  }

  readonly routes: {
    matchDetail(matchId: number): RouterPage
    /** The match page, opened at the experts' articles. */
    matchArticles(matchId: number): RouterPage
    /** The page with a match's odds from this source, if there is one. */
    matchOdds(matchId: number, type: OddsType, companyId: number): RouterPage | undefined
    schedule(listType: number, leagueIds?: readonly number[]): RouterPage
    database(): RouterPage
    /** `matchIds` are the matches that have moved there since the user last looked. */
    followQuery(matchIds?: readonly number[]): RouterPage
  }
  /**
   * Reported to the analytics: `openedEvent` when the page opens, `seenEvent` when its live list has been fully visible
   * for a while.
   */
  readonly openedEvent: UmengEventType
  readonly seenEvent?: UmengEventType
  /** Alerts the user with sounds, vibrations and popups, depending on the setting. */
  alert(events: readonly ScoreEvent<S, ChangeTypeOf<Row>>[], setting: Row['setting']): void
  /** Lets the user filter the live list. */
  openFilter(bloc: LiveScoreBloc<S, Filter>): Promise<void>
}
