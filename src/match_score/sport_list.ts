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
 * What one sport brings to the lists that both share, beside what all know of its matches. Its area makes one such object
 * and hands it to the views and blocs of this folder. A list type is a member of the sport's own enumeration.
 */
export interface SportList<
  S extends SportSchedule = SportSchedule,
  Row extends MatchRow = MatchRow,
  Filter extends ScheduleFilterSelectedModel = ScheduleFilterSelectedModel,
> extends SportMatches<S, StoredMatch> {
  /** Every lookup makes one, which its owner disposes. */
  readonly scoreRemote: ServiceKey<ScoreRemote<S, IdModel, number>>
  readonly liveSetting: ServiceKey<LiveSettingService<Row['setting']>>
  readonly oddsSetting: ServiceKey<OddsSettingService>
  readonly odds: ServiceKey<OddsService>

  defaultLiveSetting(channel: string): Row['setting']
  /** The enumerations that some of the settings are members of. */
  readonly settingEnums?: FieldEnums<Row['setting']>
  readonly defaultOddsSetting: OddsSettingModel
  /** Ends the key under which the phone keeps the odds setting. */
  readonly oddsSettingName: string
  /** Where the rows of a list take their odds from under a setting. */
  oddsSourceOf(listType: number, setting: OddsSettingModel): OddsSource
  /** Writes a change into its match and gives what it did. */
  update(match: S['match'], change: IdModel, language: LanguageType | undefined): ReadonlySet<string>

  /** Draws a match, in the layout that the setting asks for. */
  Row(props: MatchRowProps<S, Row>): ReactNode
  /** Brings what this sport alone shows in the rows of a list, with `rows.setExtra`, until it is disposed. */
  createExtras?(rows: MatchRows<S, Row>, it: ObjectContainer): IDispose
  /** The kinds of changes that the rows mark for a while. */
  readonly markedChanges: readonly ChangeTypeOf<Row>[]
  /** The likely height of what stands below the match in its row, except for the note, in pixels. */
  heightBelow(match: S['match'], shown: ShownBelow<Row>): number

  /** What a bet of this kind is called. */
  oddsTitle(type: OddsType): string

  readonly listTypeEnum: object
  /** Those that the user can choose, in their order. */
  readonly listTypes: readonly number[]
  listTypeTitle(listType: number): string
  /** What a list can be narrowed to, one at a time. */
  readonly filterKinds: FilterKinds<S>
  /** Where the phone keeps what the list type is narrowed to. */
  filterStorageKey(listType: number): string
  readonly allListType: number
  /** The matches of the leagues that the user has chosen. */
  readonly customListType: number
  /** The lists of lotteries, which can show that lottery's own odds. They keep the order of the feed. */
  readonly lotteryListTypes: readonly number[]
  readonly unsortedListTypes: readonly number[]
  /** Those in which the leagues that the servers name come first. */
  readonly topLeagueListTypes: readonly number[]
  /** A match whose status has a lower one stands higher in a sorted list: what runs comes first. */
  statusRank(status: number): number

  /** Where the live list has its adverts: after the first so many matches, then after every so many. */
  readonly advertPlaces: { readonly first: number; readonly every: number }
  adverts(list: AdvertListModel): {
    readonly live: readonly AdvertModel[]
    readonly topOfFollowed?: AdvertModel
  }

  readonly routes: {
    matchDetail(matchId: number): RouterPage
    /** The match page with what experts have written. */
    matchArticles(matchId: number): RouterPage
    /** The odds of a match from one source; none where they have no page. */
    matchOdds(matchId: number, type: OddsType, companyId: number): RouterPage | undefined
    schedule(listType: number, leagueIds?: readonly number[]): RouterPage
    database(): RouterPage
    /** `matchIds` have moved there since the last look. */
    followQuery(matchIds?: readonly number[]): RouterPage
  }
  /** What the analytics hears when the page opens, and when its live list has been in full sight for a while. */
  readonly openedEvent: UmengEventType
  readonly seenEvent?: UmengEventType
  /** Sounds, vibrations, popups, as the setting has them. */
  alert(events: readonly ScoreEvent<S, ChangeTypeOf<Row>>[], setting: Row['setting']): void
  /** Lets the user filter the live list. */
  openFilter(bloc: LiveScoreBloc<S, Filter>): Promise<void>
}
