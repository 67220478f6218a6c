import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { toResult } from '#/core/http/to_result.ts'
import { SportsService } from '#/core/service/sports_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { LiveService } from '#/match/live/live_service.ts'
import type {
  FootballMatchChangeModel,
  FootballMatchModel,
  FootballScheduleModel,
} from '#/match/model/football_match_model.ts'
import { FootballLeagueModel } from '#/match/model/league_model.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import { MatchStickService } from '#/match/service/match_stick_service.ts'
import { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import {
  type FilterKinds,
  type IdsFilter,
  leagueIdOf,
  type ScheduleFilterSelectedModel,
} from '#/match_score/live/schedule_filter.ts'
import { OddsService } from '#/match_score/odds/odds_service.ts'
import { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { MatchRow, MatchRowProps } from '#/match_score/row/match_row.ts'
import { defaultLiveSetting, LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import type { ScoreServices, SportList } from '#/match_score/sport_list.ts'
import { MatchScoreSettingMain } from '#/pages/match_score.ts'

const { all, hot, zc, jc, custom } = FootballScheduleListType
const logger = { d: () => {}, e: () => {} }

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

export const testFilterKinds: FilterKinds<FootballScheduleModel> = {
  leagueFilter: leagueIdOf,
  countryFilter: ({ match }) => match.countryId,
  matchFilter: ({ match }) => match.id,
}

/** For tests and the gallery: a kind of football whose server answers what `server` says. */
export function createTestSportList(phone = new Map<string, string>()) {
  const storage = memoryStorage(phone)
  const sportsService = new SportsService(storage)
  const server = {
    list: async (): Promise<FootballScheduleModel[]> => [],
    changes: async (): Promise<FootballMatchChangeModel[]> => [],
    odds: async (_companyId: number): Promise<ScheduleOddsModel[]> => [],
    oddsChanges: async (_companyId: number): Promise<ScheduleOddsModel[]> => [],
  }
  const openControl = new ValueSubject({ isOpenScoreOdds: true } as OpenControlModel)
  const appConfigService = { openControl } as unknown as IAppConfigService

  const live = new LiveService({
    remote: {
      getLiveScore: () => toResult(server.list()),
      getLiveScoreChange: () => toResult(server.changes()),
    },
    update(match: FootballMatchModel, change: FootballMatchChangeModel) {
      const names = (Object.keys(change) as (keyof FootballMatchChangeModel)[]).filter(
        (name) => match[name] !== change[name],
      )
      Object.assign(match, change)
      return new Set<string>(names)
    },
    sportsType: SportsType.football,
    sportsService,
    languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin),
    storage,
    logger,
    refreshDataIntervalStorageKey: 'interval',
    scheduleListTypeStorageKey: 'listType',
    scheduleListTypes: FootballScheduleListType,
    defaultScheduleListType: hot,
  })
  const liveSetting = new LiveSettingService({
    storage,
    storageKey: 'setting',
    defaults: defaultLiveSetting('kairon'),
    appConfigService,
  })
  const oddsSetting = new OddsSettingService(storage, 'oddsSetting')
  const odds = new OddsService({
    sportsType: SportsType.football,
    sportsService,
    liveService: live,
    liveSettingService: liveSetting,
    oddsSettingService: oddsSetting,
    remote: {
      getLiveOdds: (companyId) => toResult(server.odds(companyId)),
      getLiveOddsChange: (companyId) => toResult(server.oddsChanges(companyId)),
    },
    sourceOf: (listType, { isMatchingCompany, companyId, oddsTypeList }) => ({
      companyId: isMatchingCompany && listType === jc ? 0 : companyId,
      oddsTypeList,
    }),
    logger,
  })
  const followed = new ValueSubject<number[]>([])
  const follow = {
    allFollowedScheduleIdsController: followed,
    followedScheduleIdsController: followed,
    followedScheduleListController: new ValueSubject<FootballScheduleModel[]>([]),
    allNewPutScheduleIdsController: new ValueSubject<number[] | undefined>(undefined),
    setAllNewPutScheduleIds: () => {},
    loadData: async () => {},
    followMatch: async (id: number) => {
      followed.next([...followed.value.filter((other) => other !== id), id])
      return true
    },
    unfollowMatch: async (id: number) => {
      followed.next(followed.value.filter((other) => other !== id))
      return true
    },
  }
  const noteChanged = new EventSubject<NoteModel>()
  const services = {
    live,
    liveSetting,
    odds,
    oddsSetting,
    follow,
    stick: new MatchStickService(storage, 'sticked'),
    selectedLeagues: new SelectedLeagueService(storage, 'leagues', FootballLeagueModel),
    notes: {
      changed: noteChanged,
      replaced: new EventSubject(),
      read: async () => [],
      store: async (note: NoteModel) => noteChanged.next(note),
      delete: async (scheduleId: number) => noteChanged.next({ scheduleId, text: '' }),
    },
  } as unknown as ScoreServices<FootballScheduleModel>

  const page = () => new MatchScoreSettingMain()
  const sport: SportList<FootballScheduleModel, MatchRow, TestFilterModel> = {
    sportsType: SportsType.football,
    services: () => services,
    Row: TestRow,
    markedChanges: ['homeScore', 'awayScore'],
    heightBelow: () => 0,
    listTypes: [all, hot, jc, zc, custom],
    listTypeTitle: (type) => ['', '全部', '精简', '14场', '竞足', '北单', '自选'][type]!,
    filterKinds: testFilterKinds,
    filterStorageKey: (type) => `filter_${type}`,
    allListType: all,
    customListType: custom,
    lotteryListTypes: [jc],
    unsortedListTypes: [jc, zc],
    topLeagueListTypes: [all, hot, zc, custom],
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
  return {
    sport,
    services,
    server,
    storage,
    sportsService,
    appConfigService,
    openControl,
    dispose() {
      live.dispose()
      odds.dispose()
      liveSetting.dispose()
    },
  }
}

/** Bare, so that tests of the lists don't depend on how a sport draws its matches. */
function TestRow({ schedule, row, actions }: MatchRowProps<FootballScheduleModel>) {
  const { homeTeam, homeScore, awayScore, awayTeam } = schedule.match
  return (
    <div style={{ height: 56 }} onClick={() => actions.onItemTap(schedule)}>
      {homeTeam} {homeScore}:{awayScore} {awayTeam}
      <button
        type="button"
        onClick={(event) => {
          event.stopPropagation()
          actions.onSelectTap?.(schedule)
        }}
      >
        {row.isFollowed ? '★' : '☆'}
      </button>
    </div>
  )
}
