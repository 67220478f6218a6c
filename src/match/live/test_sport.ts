import { SportsService } from '#/core/service/sports_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { LiveChangeService } from '#/match/live/live_change_service.ts'
import { LiveService } from '#/match/live/live_service.ts'

export enum TestListType {
  all = 1,
  hot = 2,
}

export interface TestMatch {
  id: number
  goals: number
  isOver: boolean
  matchTime: Date
  /** Kept by the phone's store; the live list does not have it. */
  matchNo?: string
}

export interface TestSchedule {
  match: TestMatch
}

export interface TestChange {
  id: number
  goals: number
}

export const scheduleOf = (id: number, match: Partial<TestMatch> = {}): TestSchedule => ({
  match: { id, goals: 0, isOver: false, matchTime: new Date(), ...match },
})

export const lateReply = <T>(ms: number, outcome: T | Error): Promise<T> =>
  new Promise((resolve, reject) =>
    setTimeout(() => (outcome instanceof Error ? reject(outcome) : resolve(outcome)), ms),
  )

const logger = { d: () => {}, e: () => {} }

/** For tests: a sport with goals and nothing else, whose server answers what the test says. */
export function createTestSport(phone = new Map<string, string>()) {
  const storage = memoryStorage(phone)
  const sportsService = new SportsService(storage)
  const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
  const server = {
    list: async (): Promise<TestSchedule[]> => [scheduleOf(1), scheduleOf(2)],
    changes: async (): Promise<TestChange[]> => [],
  }
  const requests: ('list' | 'changes')[] = []

  class TestChangeService extends LiveChangeService<TestChange> {
    protected loadData() {
      requests.push('changes')
      return server.changes()
    }
  }

  class TestLiveService extends LiveService<TestMatch, TestSchedule, TestChange, 'goals', TestListType> {
    updateMatch(match: TestMatch, { goals }: TestChange) {
      if (match.goals === goals) return new Set<'goals'>()
      match.goals = goals
      return new Set(['goals' as const])
    }

    protected loadData() {
      requests.push('list')
      return server.list()
    }
  }

  const common = { sportsType: SportsType.football, sportsService, storage, logger }
  const changeService = new TestChangeService({ ...common, refreshDataIntervalStorageKey: 'interval' })
  const liveService = new TestLiveService({
    ...common,
    changeService,
    languageType,
    scheduleListTypeStorageKey: 'listType',
    scheduleListTypes: TestListType,
    defaultScheduleListType: TestListType.hot,
  })
  return {
    storage,
    sportsService,
    languageType,
    server,
    requests,
    changeService,
    liveService,
    logger,
    dispose() {
      changeService.dispose()
      liveService.dispose()
    },
  }
}
