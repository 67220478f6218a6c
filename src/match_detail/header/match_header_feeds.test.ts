import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { MatchHeaderFeeds } from '#/match_detail/header/match_header_feeds.ts'
import type { HeaderRemote, MatchSport } from '#/match_detail/match_sport.ts'

interface Header {
  readonly score: number
  readonly isSettled?: boolean
  readonly picture?: string
}

const remoteKey = serviceKey<HeaderRemote<Header>>('test.remote')
const sport = {
  matches: footballMatches,
  remote: remoteKey,
  headerPauseMs: 4000,
  summary: ({ isSettled = false }: Header) => ({ isSettled }),
} as unknown as MatchSport<Header>

const { mandarin, english } = LanguageType
const languageType = new ValueSubject<LanguageType | undefined>(mandarin)
const fetchHeader = vi.fn<HeaderRemote<Header>['fetchMatchDetailHeader']>()
const fetchPictures = vi.fn<NonNullable<HeaderRemote<Header>['fetchPictures']>>()

const answer = (header: Header) => fetchHeader.mockResolvedValue(new Success(header))
const newFeeds = () =>
  new MatchHeaderFeeds(
    servicesOf(
      [IAppService, { languageType }],
      [ILogger, console as never],
      [remoteKey, { fetchMatchDetailHeader: fetchHeader, fetchPictures }],
    ),
  )

beforeEach(() => {
  vi.useFakeTimers()
  languageType.next(mandarin)
  answer({ score: 0 })
  fetchPictures.mockResolvedValue(new Failure())
})
afterEach(() => {
  vi.useRealTimers()
  vi.resetAllMocks()
})

test('One request serves all that watch a match, and none is sent while nobody does', async () => {
  const feeds = newFeeds()
  const feed = feeds.feedOf(sport, 7)
  expect(feeds.feedOf(sport, 7)).toBe(feed)
  const stops = [feed.watch(), feed.watch()]
  await vi.advanceTimersByTimeAsync(0)
  expect(feed.header.value).toEqual({ score: 0 })
  answer({ score: 1 })
  await vi.advanceTimersByTimeAsync(4000)
  expect(feed.header.value).toEqual({ score: 1 })
  expect(fetchHeader.mock.calls).toEqual([
    [mandarin, 7],
    [mandarin, 7],
  ])

  stops[0]!()
  stops[0]!()
  await vi.advanceTimersByTimeAsync(4000)
  expect(fetchHeader).toHaveBeenCalledTimes(3)
  stops[1]!()
  await vi.advanceTimersByTimeAsync(50_000)
  expect(fetchHeader).toHaveBeenCalledTimes(3)
  const stop = feeds.feedOf(sport, 7).watch()
  expect(fetchHeader).toHaveBeenCalledTimes(4)
  expect(feeds.feedOf(sport, 7)).toBe(feed)
  stop()
})

test('A header is as old as its request', async () => {
  const feed = newFeeds().feedOf(sport, 7)
  let reply = (_result: Result<Header>) => {}
  fetchHeader.mockReturnValueOnce(new Promise((resolve) => (reply = resolve)))
  const loaded = feed.load()
  await vi.advanceTimersByTimeAsync(3000)
  reply(new Success({ score: 1 }))
  await loaded
  expect(feed.headerTime?.ageMs).toBeGreaterThanOrEqual(3000)
})

test('A match that was left long ago begins anew: even an end can have been corrected', async () => {
  answer({ score: 2, isSettled: true })
  const feeds = newFeeds()
  const feed = feeds.feedOf(sport, 7)
  const stop = feed.watch()
  await vi.advanceTimersByTimeAsync(61_000)
  expect(feeds.feedOf(sport, 7)).toBe(feed)
  stop()
  await vi.advanceTimersByTimeAsync(61_000)
  expect(feeds.feedOf(sport, 7).header.hasValue).toBe(false)
})

test('After the end a page that opens, a return to the app and a new language ask once more', async () => {
  const app = Object.assign(new EventTarget(), { hidden: false })
  vi.stubGlobal('document', app)
  onTestFinished(() => void vi.unstubAllGlobals())
  const showApp = (isShown: boolean) => {
    app.hidden = !isShown
    app.dispatchEvent(new Event('visibilitychange'))
  }
  answer({ score: 2, isSettled: true })
  const feed = newFeeds().feedOf(sport, 7)
  const requestsAfter = async (event: () => unknown) => {
    fetchHeader.mockClear()
    event()
    await vi.advanceTimersByTimeAsync(60_000)
    return fetchHeader.mock.calls.length
  }
  expect(await requestsAfter(() => feed.watch())).toBe(1)
  answer({ score: 1, isSettled: true })
  expect(await requestsAfter(() => feed.watch())).toBe(1)
  expect(feed.header.value).toEqual({ score: 1, isSettled: true })
  expect(await requestsAfter(() => showApp(false))).toBe(0)
  expect(await requestsAfter(() => showApp(true))).toBe(1)
  expect(await requestsAfter(() => languageType.next(english))).toBe(1)
})

test('A header that fails or does not come leaves the last one, and the next request mends it', async () => {
  const feed = newFeeds().feedOf(sport, 7)
  const stop = feed.watch()
  await vi.advanceTimersByTimeAsync(0)

  let answerLate = (_result: Result<Header>) => {}
  fetchHeader.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  await vi.advanceTimersByTimeAsync(4000 + 9999)
  expect(feed.failure.value).toBe(undefined)
  await vi.advanceTimersByTimeAsync(1)
  expect([feed.failure.value, feed.header.value]).toEqual([expect.any(Failure), { score: 0 }])

  answer({ score: 3 })
  await vi.advanceTimersByTimeAsync(4000)
  answerLate(new Success({ score: 1 }))
  await vi.advanceTimersByTimeAsync(0)
  expect([feed.failure.value, feed.header.value]).toEqual([undefined, { score: 3 }])

  const refusal = new Failure({ message: '维护中' })
  fetchHeader.mockResolvedValue(refusal)
  expect(await feed.load()).toBe(refusal)
  expect([feed.failure.value, feed.header.value]).toEqual([refusal, { score: 3 }])
  stop()
})

test('An answer in the old language does not replace that in the new one', async () => {
  const feed = newFeeds().feedOf(sport, 7)
  let answerOld = (_result: Result<Header>) => {}
  fetchHeader.mockReturnValueOnce(new Promise((resolve) => (answerOld = resolve)))
  const old = feed.load()
  languageType.next(english)
  answer({ score: 5 })
  await feed.load()
  answerOld(new Success({ score: 4 }))
  await old
  expect(feed.header.value).toEqual({ score: 5 })
})

test('The header does not wait for the pictures, which are asked for once and then stay', async () => {
  let answerPictures = (_result: Result<(header: Header) => Header>) => {}
  fetchPictures.mockReturnValue(new Promise((resolve) => (answerPictures = resolve)))
  const feed = newFeeds().feedOf(sport, 7)
  const stop = feed.watch()
  await vi.advanceTimersByTimeAsync(0)
  expect(feed.header.value).toEqual({ score: 0 })
  answerPictures(new Success((header) => ({ ...header, picture: 'home.svg' })))
  await vi.advanceTimersByTimeAsync(0)
  expect(feed.header.value).toEqual({ score: 0, picture: 'home.svg' })
  answer({ score: 1 })
  await vi.advanceTimersByTimeAsync(4000)
  expect(feed.header.value).toEqual({ score: 1, picture: 'home.svg' })
  expect(fetchPictures).toHaveBeenCalledTimes(1)
  stop()
})
