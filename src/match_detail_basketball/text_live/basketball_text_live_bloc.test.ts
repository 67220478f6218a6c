/*
 * Checks how the commentary bloc merges its two feeds, the whole commentary and the latest
 * changes, into one ordered list. Each test opens a bloc on mocked feeds, starts it with
 * `live.watch()`, moves a fake clock forward and compares the published lines. Replies are written
 * in the feeds' text format, so decoding is tested as well.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import type { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'
import { BasketballTextLiveBloc } from '#/match_detail_basketball/text_live/basketball_text_live_bloc.ts'

const { fourth, end } = BasketballMatchStatus
/**
 * The async variant lets promises settle between timers. With the plain one, replies would still
 * be pending when the lines are compared.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count)
const offline = new Failure({ message: 'offline' })

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** The number and the text of a line in the fourth quarter. */
type Told = readonly [id: number, text: string]
/**
 * Here the id comes before the period: `[1, 'a']` gives `1:00^1^2^0^a^1^4`. Without lines the
 * reply is an empty text.
 */
const whole = (...lines: Told[]) =>
  new Success(lines.map(([id, text]) => `1:00^1^2^0^${text}^${id}^4`).join('!'))
/**
 * This feed has the last two fields the other way round, so `[3, 'c']` gives `1:00^1^2^0^c^4^3`.
 * Mixing up the two helpers would swap period and id.
 */
const changes = (...lines: Told[]) =>
  new Success(lines.map(([id, text]) => `1:00^1^2^0^${text}^4^${id}`).join('!'))

function open() {
  const header = new ValueSubject({
    status: fourth,
    homeTeam: {},
    awayTeam: {},
  } as BasketballMatchDetailHeaderModel)
  const remote = {
    fetchTextLive: vi.fn(async (_: number): Promise<Result<string>> => whole()),
    fetchRefreshTextLive: vi.fn(async (_: number): Promise<Result<string>> => changes()),
  }
  const bloc = new BasketballTextLiveBloc(
    servicesOf(
      [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
      [ILogger, console as never],
    ),
    remote as Partial<BasketballLiveRemote> as BasketballLiveRemote,
    7,
    header,
  )
  // Id and text together show both the order of the lines and which wording has won.
  const lines = () => bloc.textLive.value.map(({ id, content }) => `${id} ${content}`)
  return { header, remote, bloc, lines }
}

test('New lines follow the others, a corrected one stays in its place, and the last one comes after the end', async () => {
  const { header, remote, bloc, lines } = open()
  remote.fetchTextLive.mockResolvedValue(whole([1, 'a'], [2, 'b']))
  bloc.live.watch()
  await seconds(1)
  remote.fetchRefreshTextLive.mockResolvedValue(changes([1, 'A'], [2, 'b'], [3, 'c']))
  await seconds(4)
  expect(lines()).toEqual(['1 A', '2 b', '3 c'])

  header.next({ ...header.value!, status: end })
  remote.fetchRefreshTextLive.mockResolvedValue(changes([4, 'over']))
  await seconds(4)
  expect(lines()).toEqual(['1 A', '2 b', '3 c', '4 over'])
  // Forgets the calls so far but keeps the reply, so the next check covers only the minute after
  // the last line of the ended match.
  remote.fetchRefreshTextLive.mockClear()
  await seconds(60)
  expect(remote.fetchRefreshTextLive).not.toHaveBeenCalled()
  expect(remote.fetchTextLive).toHaveBeenCalledTimes(1)
})

test('The whole commentary is asked for until it comes, and however late, it takes no newer line back', async () => {
  const { remote, bloc, lines } = open()
  remote.fetchTextLive.mockResolvedValueOnce(offline)
  remote.fetchRefreshTextLive.mockResolvedValue(changes([3, 'c']))
  bloc.live.watch()
  await seconds(1)
  expect(lines()).toEqual(['3 c'])

  // This answer takes six seconds, so changes that are asked for later arrive before it. It brings
  // 3 as 'old', but the 'C' of the later request wins while keeping the place that the whole
  // commentary gives it, and 4 follows at the end.
  remote.fetchTextLive.mockImplementationOnce(async () => {
    await new Promise((answer) => setTimeout(answer, 6000))
    return whole([1, 'a'], [2, 'b'], [3, 'old'])
  })
  await seconds(4)
  remote.fetchRefreshTextLive.mockResolvedValue(changes([3, 'C'], [4, 'd']))
  await seconds(6)
  expect(lines()).toEqual(['1 a', '2 b', '3 C', '4 d'])
})

test('After a rest no line is missing, and one that was taken back meanwhile is gone', async () => {
  const { remote, bloc, lines } = open()
  remote.fetchTextLive.mockResolvedValue(whole([1, 'a'], [2, 'mistake']))
  const leave = bloc.live.watch()
  await seconds(1)
  leave()
  // Two minutes exceed the 20 seconds that the changes feed covers, so the next changes make the
  // bloc load the whole commentary again. Changes alone would leave out 3 and keep 'mistake'.
  await seconds(120)
  remote.fetchTextLive.mockResolvedValue(whole([1, 'a'], [3, 'c'], [4, 'd']))
  remote.fetchRefreshTextLive.mockResolvedValue(changes([4, 'd']))
  bloc.live.watch()
  await seconds(1)
  expect(lines()).toEqual(['1 a', '3 c', '4 d'])
})

test('A period shows its own lines, and one that can not be read hides no other', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { remote, bloc, lines } = open()
  // The second record has a score that is no number and the third has too few fields, so both are
  // dropped. The `$` starts a new group. The remaining two share id 1 but differ in period, 3 and
  // 6, and therefore both stay.
  const records = ['12:00^3^40^40^begin^1^3', '11:00^1^?^40^odd^2^3', 'short', '$12:00^9^50^50^late^1^6']
  remote.fetchTextLive.mockResolvedValue(new Success(records.join('!')))
  bloc.live.watch()
  await seconds(1)
  expect(bloc.sectionList.value).toEqual([0, 3, 6])
  expect(lines()).toEqual(['1 begin', '1 late'])
  // Choosing a period publishes at once, so no time has to pass. The unknown kind 9 becomes an
  // undefined `type`, and the line is still shown.
  bloc.setSection(6)
  expect(bloc.textLive.value).toMatchObject([{ type: undefined, homeScore: 50, content: 'late' }])
})
