/*
 * Runs the live tab's bloc against a stubbed remote and a fake clock. `open` builds the bloc with
 * its header and storage and hands back the stubs, so that a test can change the answers while the
 * bloc is loading. A test then calls `live.watch()`, moves the clock on with `seconds` and reads
 * the bloc's subjects. The cases cover the choice of a bookmaker, the marks on moved odds,
 * failures, the end of the match and unknown events.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { BasketballMatchDetailMatchNowBloc } from '#/match_detail_basketball/live/basketball_match_detail_match_now_bloc.ts'
import { BasketballNowOddsCompanyType } from '#/match_detail_basketball/live/basketball_now_odds_company_type.ts'
import {
  type VqLqAirlive,
  VqLqAirliveSchema,
  type VqMatchLiveDetails,
  VqMatchLiveDetailsSchema,
} from '#/match_detail_basketball/protos/live_pb.ts'
import type { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'

const { crown, bet365 } = BasketballNowOddsCompanyType
const { notStarted, fourth, end } = BasketballMatchStatus
/**
 * The async variant also lets promise callbacks run between the timers. Without that, replies of
 * the stubs wouldn't have reached the subjects when the test looks at them.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count)

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const reply = (message: MessageInitShape<typeof VqLqAirliveSchema>) =>
  new Success(create(VqLqAirliveSchema, message))

/** A reply with one handicap. Its home price tells the test which bookmaker was asked for. */
const handicap = (homeOdds: number) =>
  reply({ odds: { oddsList: [{ isInitial: true, homeOdds: 1 }, { homeOdds }] } })

/**
 * Two calls with the same `storage` behave like two visits by one user: the second bloc finds the
 * choice that the first one kept.
 */
function open(status: BasketballMatchStatus, storage = memoryStorage()) {
  const header = new ValueSubject({ status, homeTeam: {}, awayTeam: {} } as BasketballMatchDetailHeaderModel)
  // The home price equals the number of the bookmaker asked for, so a price tells whose odds are
  // on show.
  const fetchNow = vi.fn(
    async (_language: LanguageType, _id: number, company: number): Promise<Result<VqLqAirlive>> =>
      handicap(company),
  )
  const fetchMatchNow = vi.fn(
    async (): Promise<Result<VqMatchLiveDetails>> => new Success(create(VqMatchLiveDetailsSchema)),
  )
  // Only the loading methods are stubbed, and the cast below hides the gap. A test that disposes
  // the bloc would need a `dispose` here too.
  const remote: Partial<BasketballLiveRemote> = {
    fetchNow,
    fetchMatchNow,
    fetchTech: fetchMatchNow,
    fetchNowTeamStatistic: async () => new Success(''),
  }
  const bloc = new BasketballMatchDetailMatchNowBloc(
    servicesOf(
      [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
      [ILogger, console as never],
      [IStorage, storage],
    ),
    remote as BasketballLiveRemote,
    7,
    header,
  )
  // The present full-match price. The opening one is skipped, since it is 1 whichever bookmaker
  // was asked.
  const current = () => bloc.odds.value?.full.find(({ isInitial }) => !isInitial)?.odds.home
  return { header, fetchNow, fetchMatchNow, bloc, current }
}

test('Odds never stand under the name of another bookmaker, however late they come', async () => {
  const storage = memoryStorage()
  const { bloc, fetchNow, current } = open(fourth, storage)
  bloc.live.watch()
  await seconds(1)
  expect(current()).toEqual({ value: crown })

  // Answers now take 3 seconds while the taps come every half second, so replies to earlier
  // choices arrive after later ones were made.
  fetchNow.mockImplementation(async (_language, _id, company) => {
    await new Promise((answer) => setTimeout(answer, 3000))
    return handicap(company)
  })
  for (let taps = 0; taps < 9; taps++) {
    // The choice starts at crown, so the even taps go to bet365 and the odd ones to crown. Each
    // tap is a real change, and the ninth ends on bet365.
    void bloc.setOddsCompanyType(taps % 2 ? crown : bet365)
    expect(bloc.odds.value).toBeUndefined()
    await seconds(0.5)
    // Having no odds yet is fine here, hence the fallback to the chosen bookmaker itself. Only a
    // price from the other one fails.
    expect(current()?.value ?? bloc.oddsCompanyType.value).toBe(bloc.oddsCompanyType.value)
  }
  await seconds(3)
  expect(current()).toEqual({ value: bet365 })
  expect(open(notStarted, storage).bloc.oddsCompanyType.value).toBe(bet365)
})

test('Only odds that have moved since the last reply are marked', async () => {
  const { bloc, fetchNow, current } = open(fourth)
  const marks: unknown[] = []
  // The first price has nothing to be compared with, 0.9 is up from 0.85, the repeated 0.9 loses
  // the mark, and 0.8 is down.
  for (const price of [0.85, 0.9, 0.9, 0.8]) {
    fetchNow.mockResolvedValue(handicap(price))
    if (marks.length === 0) bloc.live.watch()
    await seconds(4)
    marks.push(current()?.changeType)
  }
  expect(marks).toEqual([undefined, 'up', undefined, 'down'])
})

test('A bookmaker without odds has none, and one that can not be asked is asked again', async () => {
  const { bloc, fetchNow, current } = open(end)
  bloc.live.watch()
  await seconds(1)
  // Just the next call fails. The one after it falls back to the default stub, which answers with
  // bet365's price.
  fetchNow.mockResolvedValueOnce(new Failure({ message: 'offline' }))
  expect(await bloc.setOddsCompanyType(bet365)).toEqual(new Failure({ message: 'offline' }))
  expect(bloc.odds.value).toBeUndefined()
  await seconds(4)
  expect(current()).toEqual({ value: bet365 })

  // A reply without odds, right after the choice has cleared the old ones, must give empty lists.
  // Undefined would mean that the odds are still to come.
  fetchNow.mockResolvedValueOnce(reply({}))
  await bloc.setOddsCompanyType(crown)
  expect(bloc.odds.value).toEqual({ full: [], half: [] })
})

test('The tab shows the end of the match, also where the servers learn of it late', async () => {
  const { bloc, header, fetchNow } = open(fourth)
  const score = (matchState: BasketballMatchStatus, homeScore4: number) =>
    reply({ baseInfo: { matchState, homeScore4 } })
  fetchNow.mockResolvedValue(score(fourth, 20))
  bloc.live.watch()
  await seconds(1)
  // The header already reports the end while the replies still say fourth quarter. Loading has to
  // go on until a reply itself carries the end, or the last 3 points would be missing.
  header.next({ ...header.value!, status: end })
  await seconds(4)
  fetchNow.mockResolvedValue(score(end, 23))
  await seconds(4)
  expect(bloc.score.value).toMatchObject({ matchStatus: end, home: { score4: 23 } })
  // Forgets the earlier calls but keeps the answer, so the check below counts only requests made
  // after the final score.
  fetchNow.mockClear()
  await seconds(60)
  expect(fetchNow).not.toHaveBeenCalled()
})

test('An event that this version does not know hides no other', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { bloc, fetchMatchNow } = open(fourth)
  fetchMatchNow.mockResolvedValue(
    new Success(
      create(VqMatchLiveDetailsSchema, {
        events: { events: [{ matchState: 99 }, { matchState: 1, happenMinutes: 5 }] },
      }),
    ),
  )
  bloc.live.watch()
  await seconds(1)
  // The lists must agree in length too, so this also shows that the event with state 99 was
  // dropped.
  expect(bloc.events.value?.events).toMatchObject([{ happenMinutes: 5 }])
})
