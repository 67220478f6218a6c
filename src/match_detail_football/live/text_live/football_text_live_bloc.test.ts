/*
 * Runs the commentary bloc against a fake remote and a fake clock. The open function builds the
 * bloc, starts it as the view would and returns the handles that the tests turn: the server's
 * lines, the language and the match header. The tests then move the clock past the pause between
 * requests and compare the ids or contents in the list.
 */
import { create } from '@bufbuild/protobuf'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { FootballTextLiveBloc } from '#/match_detail_football/live/text_live/football_text_live_bloc.ts'
import { VqTxtLiveSchema } from '#/match_detail_football/protos/live_pb.ts'
import type { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'

// The fake clock must be in place before the bloc is built, or its pauses would take real time.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * The async variant also lets promises settle between timers, so replies are handled by the time
 * it resolves.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count)
const { mandarin, english } = LanguageType

/** Opens the commentary on a running match. `newest` has the ids of its newest lines. */
async function open(...newest: number[]) {
  // The content begins with the language, so a test can tell two languages apart although the ids
  // are the same.
  const linesOf = (language: LanguageType, ids: readonly number[]) =>
    new Success(
      create(VqTxtLiveSchema, {
        txtLives: ids.map((liveId) => ({ liveId, content: `${language} ${liveId}` })),
      }),
    )
  // The remote reads this object at each call, so assigning to it changes the next reply.
  const server = { newest, older: [] as number[] }
  const remote = {
    fetchTextLive: vi.fn(async (language: LanguageType, _: number) => linesOf(language, server.newest)),
    fetchTextLiveHistory: vi.fn(async (language: LanguageType, _lastId: number, _matchId: number) =>
      linesOf(language, server.older),
    ),
    dispose() {},
  }
  const languageType = new ValueSubject<LanguageType | undefined>(mandarin)
  const header = new ValueSubject({ matchStatus: FootballMatchStatus.firstHalf } as MatchBaseModel)
  const services = servicesOf([IAppService, { languageType }], [ILogger, { e: vi.fn() }])
  const bloc = new FootballTextLiveBloc(services, remote as Partial<FootballLiveRemote> as never, 7, header)
  // The view makes the same calls.
  void bloc.reload()
  bloc.live.watch()
  await seconds(1)
  const lines = () => bloc.currentListItems.map(({ liveId }) => liveId)
  return { server, remote, languageType, header, bloc, lines }
}

test('New lines go on top, until the last one after the match', async () => {
  const { server, remote, header, lines } = await open(3, 2, 1)
  expect(remote.fetchTextLive).toHaveBeenCalledTimes(1)
  server.newest = [5, 4, 3]
  await seconds(10)
  expect(lines()).toEqual([5, 4, 3, 2, 1])

  header.next({ matchStatus: FootballMatchStatus.end } as MatchBaseModel)
  server.newest = [6, 5, 4]
  await seconds(10)
  expect(lines()).toEqual([6, 5, 4, 3, 2, 1])
  remote.fetchTextLive.mockClear()
  await seconds(60)
  expect(remote.fetchTextLive).not.toHaveBeenCalled()
})

test('Older lines follow the last one; a page that has failed can be asked for again', async () => {
  const { server, remote, bloc, lines } = await open(9, 8)
  // The failure holds for one call; the retry below gets the usual reply.
  remote.fetchTextLiveHistory.mockResolvedValueOnce(new Failure({ message: 'offline' }) as never)
  expect(await bloc.loadNext()).toBeInstanceOf(Failure)
  expect(bloc.isHasNext.value).toBe(true)

  server.older = [7, 6]
  server.newest = [10, 9]
  await seconds(10)
  await bloc.loadNext()
  expect(remote.fetchTextLiveHistory).toHaveBeenLastCalledWith(mandarin, 8, 7)
  expect(lines()).toEqual([10, 9, 8, 7, 6])
  // An empty page has no last line, so there is no id to ask for the next page with.
  server.older = []
  await bloc.loadNext()
  expect(bloc.isHasNext.value).toBe(false)
})

test('Lines that follow none of the known ones take their place, and so do those in another language', async () => {
  const { server, languageType, bloc, lines } = await open(2, 1)
  // Neither 90 nor 89 is known, and lines between 2 and 89 may be missing, so the list is loaded
  // again.
  server.newest = [90, 89]
  await seconds(11)
  expect(lines()).toEqual([90, 89])
  languageType.next(english)
  await seconds(11)
  expect(bloc.currentListItems.map(({ content }) => content)).toEqual([`${english} 90`, `${english} 89`])
})

test('The first line comes by itself', async () => {
  const { server, lines } = await open()
  expect(lines()).toEqual([])
  // With an empty list each line counts as unknown, so the first one arrives through a reload.
  server.newest = [1]
  await seconds(11)
  expect(lines()).toEqual([1])
})
