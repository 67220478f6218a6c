import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { toResult } from '#/core/http/to_result.ts'
import { SportsService } from '#/core/service/sports_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer, type ObjectContainer, serviceKey } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import type {
  FootballMatchChangeModel,
  FootballMatchModel,
  FootballScheduleModel,
} from '#/match/model/football_match_model.ts'
import { FootballLeagueModel } from '#/match/model/league_model.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import { MatchStickService } from '#/match/service/match_stick_service.ts'
import { IPublishInfoService } from '#/match/service/publish_info_service.ts'
import { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { addScoreServices } from '#/match_score/add_score_services.ts'
import {
  type FilterKinds,
  type IdsFilter,
  leagueIdOf,
  type ScheduleFilterSelectedModel,
} from '#/match_score/live/schedule_filter.ts'
import { defaultOddsSetting } from '#/match_score/odds/odds_setting_service.ts'
import type { MatchRow, MatchRowProps } from '#/match_score/row/match_row.ts'
import type { MatchDayQuery } from '#/match_score/schedule/match_day.ts'
import { scoreServicesOf } from '#/match_score/score_services.ts'
import { defaultLiveSetting } from '#/match_score/setting/live_setting_service.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { MatchScoreSettingMain } from '#/pages/match_score.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { all, hot, zc, jc, custom } = FootballScheduleListType

/**
 * Makes a match that hasn't started, with team names that contain its id. Fields in `match` and
 * `league` replace the defaults. The league's id stands in both parts, so a test that moves a
 * match to another league has to set `leagueId` and the league's `id`. The month of the date
 * counts from 0, so the match is on 5 January 2024 at 19:30 local time.
 */
export const scheduleOf = (
  id: number,
  match: Partial<FootballMatchModel> = {},
  league: Partial<FootballLeagueModel> = {},
): FootballScheduleModel => ({
  league: { id: 36, shortName: '英超', isHot: true, ...league },
  match: {
    id,
    leagueId: 36,
    status: FootballMatchStatus.notStarted,
    matchTime: new Date(2024, 0, 5, 19, 30),
    homeTeam: `主队${id}`,
    awayTeam: `客队${id}`,
    ...match,
  },
})

export interface TestFilterModel extends ScheduleFilterSelectedModel {
  readonly countryFilter?: IdsFilter
  readonly matchFilter?: { readonly scheduleIds: readonly number[] }
}

/**
 * Each kind has the name of its field in `TestFilterModel` and tells which id of a match that
 * filter looks at.
 */
export const testFilterKinds: FilterKinds<FootballScheduleModel> = {
  leagueFilter: leagueIdOf,
  countryFilter: ({ match }) => match.countryId,
  matchFilter: ({ match }) => match.id,
}

interface TestSportOptions {
  phone?: Map<string, string>
  /** Has any other services that the test needs. Those of the sport are added to it. */
  container?: ObjectContainer
}

/** For tests: a football list. The test sets the answers of its server in `server`. */
export function createTestSportList({
  phone = new Map(),
  container = new InjectorObjectContainer(),
}: TestSportOptions = {}) {
  const storage = memoryStorage(phone)
  const sportsService = new SportsService(storage)
  // `remote` looks these functions up at each call, so a test can replace one at any time, even
  // after the services exist. By default every answer is empty.
  const server = {
    list: async (): Promise<FootballScheduleModel[]> => [],
    changes: async (): Promise<FootballMatchChangeModel[]> => [],
    schedule: async (_query: MatchDayQuery): Promise<FootballScheduleModel[]> => [],
    odds: async (_companyId: number): Promise<ScheduleOddsModel[]> => [],
    oddsChanges: async (_companyId: number): Promise<ScheduleOddsModel[]> => [],
  }
  const openControl = new ValueSubject({ isOpenScoreOdds: true } as OpenControlModel)
  const advertList = new ValueSubject<AdvertListModel | undefined>(undefined)
  const appConfigService = {
    openControl,
    advertList,
    isConfigured: true,
    setup: async () => {},
  } as unknown as IAppConfigService

  // One subject serves as all three lists of ids below, so a followed match is at once wanted and
  // followed, with no wait for a server.
  const followed = new ValueSubject<number[]>([])
  const follow = {
    allFollowedScheduleIdsController: followed,
    wantedScheduleIdsController: followed,
    followedScheduleIdsController: followed,
    followedScheduleListController: new ValueSubject<FootballScheduleModel[]>([]),
    allNewPutScheduleIdsController: new ValueSubject<number[] | undefined>(undefined),
    loadFailureController: new ValueSubject<unknown>(undefined),
    setAllNewPutScheduleIds: () => {},
    loadData: async () => {},
    followMatch: async (id: number) => {
      // The id is removed before it is added, so it never stands there twice. Following 1 again
      // turns [1, 2, 3] into [2, 3, 1].
      followed.next([...followed.value.filter((other) => other !== id), id])
      return true
    },
    unfollowMatch: async (id: number) => {
      followed.next(followed.value.filter((other) => other !== id))
      return true
    },
  }
  const noteChanged = new EventSubject<NoteModel>()
  const notes = {
    changed: noteChanged,
    replaced: new EventSubject(),
    // Nothing is kept here. Storing and deleting only send an event through `changed`, and a
    // deleted note is sent as one with an empty text.
    read: async () => [],
    store: async (note: NoteModel) => noteChanged.next(note),
    delete: async (scheduleId: number) => noteChanged.next({ scheduleId, text: '' }),
  }
  const remote = {
    getLiveScore: () => toResult(server.list().then((schedules) => ({ schedules, isCutShort: false }))),
    getLiveScoreChange: () => toResult(server.changes()),
    getSchedule: (query: MatchDayQuery) => toResult(server.schedule(query)),
    getLiveOdds: (companyId: number) => toResult(server.odds(companyId)),
    getLiveOddsChange: (companyId: number) => toResult(server.oddsChanges(companyId)),
    dispose: () => {},
  }

  // All routes lead to this same kind of page, so a test can't tell from the page which route was
  // taken.
  const page = () => new MatchScoreSettingMain()
  const sport: SportList<FootballScheduleModel, MatchRow, TestFilterModel> = {
    ...footballMatches,
    scoreRemote: serviceKey('test.scoreRemote'),
    liveSetting: serviceKey('test.liveSetting'),
    oddsSetting: serviceKey('test.oddsSetting'),
    odds: serviceKey('test.odds'),
    defaultLiveSetting,
    defaultOddsSetting,
    oddsSettingName: 'oddsSetting',
    // With `isMatchingCompany` the `jc` list takes its odds from company 0, and the other lists
    // keep the chosen one. If 8 is chosen, `jc` gets 0 and `hot` gets 8.
    oddsSourceOf: (listType, { isMatchingCompany, companyId, oddsTypeList }) => ({
      companyId: isMatchingCompany && listType === jc ? 0 : companyId,
      oddsTypeList,
    }),
    update(match, change) {
      // The names must be collected before `Object.assign`, since afterwards no field would
      // differ. If the score goes from 1 to 2 and the id is the same, the result holds only
      // `homeScore`. Objects are compared by identity, so a new `Date` with the same time counts
      // as a change.
      const names = (Object.keys(change) as (keyof typeof change)[]).filter(
        (name) => match[name] !== change[name],
      )
      Object.assign(match, change)
      return new Set(names)
    },
    Row: TestRow,
    markedChanges: ['homeScore', 'awayScore'],
    heightBelow: () => 0,
    oddsTitle: (type) => OddsType[type],
    listTypeEnum: FootballScheduleListType,
    listTypes: [all, hot, jc, zc, custom],
    listTypeTitle: (type) => ['', '全部', '精简', '14场', '竞足', '北单', '自选'][type]!,
    filterKinds: testFilterKinds,
    filterStorageKey: (type) => `filter_${type}`,
    allListType: all,
    customListType: custom,
    lotteryListTypes: [jc],
    unsortedListTypes: [jc, zc],
    topLeagueListTypes: [all, hot, zc, custom],
    // Positive statuses come first, the highest of them at the top: 5 gives 1, and 1 gives 5.
    // Status 0 gives 6, and negative ones follow, such as -1 with 7.
    statusRank: (status) => (status > 0 ? 6 - status : 6 - Math.min(status, 0)),
    advertPlaces: { first: 3, every: 5 },
    adverts: (list) => ({ live: list.liveSoccer }),
    routes: {
      matchDetail: page,
      matchArticles: page,
      matchOdds: page,
      schedule: page,
      database: page,
      followQuery: page,
    },
    openedEvent: UmengEventType.football_score_main,
    seenEvent: UmengEventType.scoreFootballLivePage,
    alert: () => {},
    openFilter: async () => {},
  }
  // For this channel `defaultLiveSetting` has the data mode on.
  const appService = { channel: 'kairon', languageType: new ValueSubject(LanguageType.mandarin) }
  const known = [
    [IStorage, storage],
    [ILogger, { d: () => {}, e: () => {} }],
    [ISportsService, sportsService],
    [IAppService, appService],
    [IAppConfigService, appConfigService],
    [IPublishInfoService, { publishInfoList: new ValueSubject([]) }],
    [sport.scoreRemote, remote],
    [sport.follow, follow],
    [sport.sync, { progress: new ValueSubject(0), sync: async () => {} }],
    [ICurrentUserService, { user: new ValueSubject(undefined) }],
    [sport.notes, notes],
    [sport.stick, new MatchStickService(storage, 'sticked')],
    [sport.selectedLeagues, new SelectedLeagueService(storage, 'leagues', FootballLeagueModel)],
  ] as const
  // These have to be in the container before the score services are looked up below, because those
  // are built on them. The type argument is `unknown` since the pairs hold services of many types.
  for (const [key, service] of known) container.registerSingleton<unknown>(key, () => service)
  addScoreServices(container, sport)
  const services = scoreServicesOf(container, sport)
  return {
    sport,
    services,
    server,
    /** Pass this to `mount`. */
    container,
    storage,
    openControl,
    advertList,
    // Call this at the end of a test. Until then the live setting stays subscribed to
    // `openControl` and to changes of the storage. It goes last, because disposing of it closes
    // the `settingController` that others may listen to.
    dispose() {
      services.live.dispose()
      services.odds.dispose()
      services.liveSetting.dispose()
    },
  }
}

/** A very simple row, so that tests of the lists don't depend on how a sport draws its matches. */
function TestRow({ schedule, row, actions }: MatchRowProps<FootballScheduleModel>) {
  // The height depends only on `row`: 56 pixels, 24 more for the odds and 26 more when expanded,
  // so 106 with both. A missing score is drawn as nothing, which leaves just the colon.
  const { homeTeam, homeScore, awayScore, awayTeam } = schedule.match
  return (
    <div
      style={{ height: 56 + (row.hasOddsLine ? 24 : 0) + (row.isExpanded ? 26 : 0) }}
      onClick={() => actions.onItemTap(schedule)}
    >
      {homeTeam} {homeScore}:{awayScore} {awayTeam}
      <button
        type="button"
        onClick={(event) => {
          // Without this the tap would also reach the `div` around the button and count as a tap
          // on the match.
          event.stopPropagation()
          // Passes the state that the user wants, not the present one. Lists that give no
          // `onSelectTap` ignore the tap.
          actions.onSelectTap?.(schedule, !row.isFollowed)
        }}
      >
        {row.isFollowed ? '★' : '☆'}
      </button>
    </div>
  )
}
