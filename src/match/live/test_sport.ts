import { SportsService } from '#/core/service/sports_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { LiveService } from '#/match/live/live_service.ts'
import type { MatchModel } from '#/match/model/match_model.ts'

export enum TestListType {
  all = 1,
  hot = 2,
}

export interface TestMatch extends MatchModel {
  goals: number
  /** The language of the last change. */
  language?: LanguageType
}

export interface TestSchedule {
  match: TestMatch
}

export interface TestChange {
  id: number
  goals: number
}

export const scheduleOf = (id: number, match: Partial<TestMatch> = {}): TestSchedule => ({
  match: { id, status: 0, matchTime: new Date(), homeTeam: '', awayTeam: '', goals: 0, ...match },
})

export const lateReply = <T>(ms: number, outcome: T | Error): Promise<T> =>
  new Promise((resolve, reject) =>
    setTimeout(() => (outcome instanceof Error ? reject(outcome) : resolve(outcome)), ms),
  )

const logger = { d: () => {}, e: () => {} }

/** For tests: a live list of matches that have only goals. The test sets what the server answers. */
export function createTestSport(phone = new Map<string, string>()) {
  const storage = memoryStorage(phone)
  const sportsService = new SportsService(storage)
  const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
  const server = {
    list: async (_language: LanguageType, _listType: TestListType): Promise<TestSchedule[]> => [
      scheduleOf(1),
      scheduleOf(2),
    ],
    /** Whether the list breaks off. */
    isCutShort: false,
    changes: async (_language: LanguageType): Promise<TestChange[]> => [],
  }
  const requests: ('list' | 'changes')[] = []

  const liveService = new LiveService({
    sportsType: SportsType.football,
    sportsService,
    languageType,
    storage,
    logger,
    refreshDataIntervalStorageKey: 'interval',
    scheduleListTypeStorageKey: 'listType',
    scheduleListTypes: TestListType,
    defaultScheduleListType: TestListType.hot,
    remote: {
      async getLiveScore(language, listType: TestListType) {
        requests.push('list')
        return new Success({
          schedules: await server.list(language, listType),
          isCutShort: server.isCutShort,
        })
      },
      async getLiveScoreChange(language) {
        requests.push('changes')
        return new Success(await server.changes(language))
      },
    },
    update(match: TestMatch, { goals }: TestChange, language) {
      if (match.goals === goals) return new Set<'goals'>()
      Object.assign(match, { goals, language })
      return new Set(['goals' as const])
    },
  })
  return {
    storage,
    sportsService,
    languageType,
    server,
    requests,
    liveService,
    logger,
    dispose: () => liveService.dispose(),
  }
}
