/*
 * Tests how DatabaseContentService loads, stores and renews its index, with a fake clock, a map as
 * the phone's storage and requests that the test answers by hand. Each call of open builds a new
 * service on the same map, which stands for a restart of the app. Requests wait in asked until
 * answer settles one, so a test can choose the order in which replies arrive.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'

const { cantonese, mandarin } = LanguageType
/**
 * Equal to the lifetime in the service, so that the tests can stand exactly on its limit.
 */
const weekMs = 7 * 24 * 3_600_000

const indexOf = (name: string): DatabaseContentModel => ({
  countryList: [{ id: 1, name }],
  leagueList: [{ id: 8, countryId: 1, name, type: LeagueType.cup, seasonList: ['2026'] }],
})

let phone: Map<string, string>
let language: ValueSubject<LanguageType | undefined>
/** The open requests, the oldest first: the language, and a function that answers the request. */
let asked: [language: LanguageType, answer: (result: Result<DatabaseContentModel>) => void][]

beforeEach(() => {
  // The clock stands still unless a test moves it, so the age of an index is exact to the
  // millisecond.
  vi.useFakeTimers({ now: new Date('2026-12-31') })
  phone = new Map()
  language = new ValueSubject<LanguageType | undefined>(mandarin)
  asked = []
})
afterEach(() => void vi.useRealTimers())

/**
 * Lets waiting promises go on without moving the clock.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

/** Starts the app again, with what the phone has stored. */
async function open(): Promise<DatabaseContentService> {
  const app = { languageType: language } as IAppService
  const service = new DatabaseContentService(
    app,
    memoryStorage(phone),
    'index',
    (asking) => new Promise((answer) => asked.push([asking, answer])),
  )
  // The service asks for its language as soon as it is built, so with nothing stored there is
  // already one open request after this.
  await settle()
  return service
}

/**
 * Answers the oldest open request in a language. There must be one.
 */
async function answer(asking: LanguageType, result: Result<DatabaseContentModel>): Promise<void> {
  const index = asked.findIndex(([it]) => it === asking)
  asked.splice(index, 1)[0]![1](result)
  await settle()
}

const requests = () => asked.map(([it]) => it)
const shown = ({ contentSubject }: DatabaseContentService) => contentSubject.value?.leagueList[0]?.name

test('the first start sends one request for all pages that wait, and a retry sends another', async () => {
  const service = await open()
  // With the load that began in open, three callers now share a single request.
  const waiting = Promise.all([service.ensureLoaded(), service.ensureLoaded()])
  expect(requests()).toEqual([mandarin])
  const failure = new Failure({ message: 'offline' })
  await answer(mandarin, failure)
  expect(await waiting).toEqual([failure, failure])

  // The failed load is no longer remembered, so this call sends a new request and doesn't return
  // the old failure.
  const retry = service.ensureLoaded()
  await answer(mandarin, new Success(indexOf('a')))
  expect(await retry).toEqual(new Success(indexOf('a')))
  expect(shown(service)).toBe('a')
})

test('after a restart the index is there at once, and asked for again when it is a week old', async () => {
  await open()
  await answer(mandarin, new Success(indexOf('old')))
  // Exactly one week old still counts as current: the index is returned and nothing is asked.
  vi.setSystemTime(Date.now() + weekMs)
  const service = await open()
  expect([await service.ensureLoaded(), requests()]).toEqual([new Success(indexOf('old')), []])

  // One millisecond later the index is too old. It is still returned at once, while a request runs
  // in the background.
  vi.setSystemTime(Date.now() + 1)
  expect([await service.ensureLoaded(), requests()]).toEqual([new Success(indexOf('old')), [mandarin]])
  // A failed renewal must not take away the old index, and the next call has to ask again.
  await answer(mandarin, new Failure())
  expect(shown(service)).toBe('old')
  await service.ensureLoaded()
  await answer(mandarin, new Success(indexOf('new')))
  expect([shown(service), shown(await open())]).toEqual(['new', 'new'])
})

test('stored data in another form is ignored', async () => {
  // The time and language are valid here, so only the content, which lacks its lists, can be the
  // reason for ignoring it.
  await memoryStorage(phone).put('index', { saveTime: Date.now(), languageType: mandarin, content: {} })
  const service = await open()
  expect([shown(service), requests()]).toEqual([undefined, [mandarin]])
})

// With one switch, the reply in mandarin is the outdated one, whether it comes first or last. With
// two, the app is back in mandarin and the cantonese reply must be dropped. The caller that has
// waited since before the switch must get the final language in all four cases.
test.each([
  { order: [mandarin, cantonese], switches: [cantonese], ends: cantonese },
  { order: [cantonese, mandarin], switches: [cantonese], ends: cantonese },
  { order: [mandarin, cantonese], switches: [cantonese, mandarin], ends: mandarin },
  { order: [cantonese, mandarin], switches: [cantonese, mandarin], ends: mandarin },
])('switched to $switches during the first load, answered in the order $order', async (given) => {
  const service = await open()
  const waiting = service.ensureLoaded()
  for (const next of given.switches) {
    language.next(next)
    await settle()
  }
  // Two answers are enough even after switching back, because the first mandarin load is still
  // open and is used again.
  for (const asking of given.order) await answer(asking, new Success(indexOf(`in ${asking}`)))
  const wanted = `in ${given.ends}`
  expect(await waiting).toEqual(new Success(indexOf(wanted)))
  // The restarted service shows that the right index was stored too, and the empty list that no
  // further request was sent.
  expect([shown(service), shown(await open()), requests()]).toEqual([wanted, wanted, []])
})
