import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Ioc } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { HttpStatusException } from '#/framework/vq_http/problem_details.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { IChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import type { ChatRoomModel, MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'
import {
  type MatchDetailArguments,
  MatchDetailHeaderBloc,
} from '#/match_detail/header/match_detail_header_bloc.ts'
import { IMatchHeaderFeeds } from '#/match_detail/header/match_header_feed.ts'
import type { MatchSport, MatchTab } from '#/match_detail/match_sport.ts'
import type { LiveItem } from '#/match_detail/media/live_item.ts'
import { IMatchDetailService } from '#/match_detail/service/match_detail_service.ts'
import { MatchDetailVideoType } from '#/match_detail/type/match_detail_video_type.ts'

const { animate, live } = MatchDetailVideoType
enum Tab {
  chat = 8,
  live = 1,
  lineup = 9,
  analysis = 2,
  odds = 3,
  guess = 4,
  cat = 6,
}

interface Header {
  readonly state: 'before' | 'running' | 'interrupted' | 'over' | 'cancelled'
  readonly kickOff?: Date
  readonly hasLineup?: boolean
  readonly hasVideo?: boolean
}

const football = {
  matches: footballMatches,
  summary: ({ state, kickOff = now, hasVideo = true }: Header) => ({
    match: { matchTime: kickOff, matchStatus: 1, homeScore: 2, awayScore: 1 },
    hasAnimation: true,
    hasVideo,
    isNotStarted: state === 'before',
    isSettled: state === 'over' || state === 'cancelled',
    hasPlayed: state === 'running' || state === 'over',
  }),
  fromListed: (match: Header) => match,
  tabs: [
    { type: Tab.chat, role: 'chat', isOffered: ({ hasChatRooms }) => hasChatRooms },
    { type: Tab.live, role: 'live' },
    { type: Tab.lineup, isOffered: ({ header }) => Boolean(header.hasLineup) },
    { type: Tab.analysis, role: 'analysis', guessType: Tab.guess },
    { type: Tab.odds, isOffered: ({ control }) => control!.isOpenOddsTrend },
    { type: Tab.cat, role: 'cat', isOffered: ({ hasCat }) => hasCat },
  ] satisfies Partial<MatchTab<Header>>[],
} as unknown as MatchSport<Header>
const basketball: MatchSport<Header> = { ...football, matches: basketballMatches as never }

const now = new Date('2026-05-11T19:30:00')
const minutesAhead = (minutes: number) => new Date(now.getTime() + minutes * 60_000)

const roomOf = (id: string, tag?: string) => ({ id, tag }) as ChatRoomModel
const configOf = (...rooms: ChatRoomModel[]) =>
  new Success<MatchChatConfigModel>({ rooms, quickReplyList: [] })
const sourceOf = (tag: string, chatRoomId?: string) => ({ tag, chatRoomId }) as LiveItem
const userOf = (userId: number, handset = '') => ({ userId, handset }) as CurrentUser

const getMatchChatConfig = vi.fn<IChatRemoteService['getMatchChatConfig']>()
const getIsShowCat = vi.fn<IMatchDetailService['getIsShowCat']>()
const getHdLiveData = vi.fn<IMatchDetailService['getHdLiveData']>()
const disposeChat = vi.fn()
const tell = vi.fn()
const headerTime = new Moment()
const addEvent = vi.fn()
const follows = new FollowUserService()

let phone: Map<string, string>
let header: ValueSubject<Header>
/** The match in the live list. */
let listed: Header | undefined
let user: ValueSubject<CurrentUser | undefined>
let openControl: ValueSubject<OpenControlModel>

function open(page: Partial<MatchDetailArguments> = {}, sport = football): MatchDetailHeaderBloc<Header> {
  const services = servicesOf(
    [IMatchHeaderFeeds, { feedOf: () => ({ header, headerTime }) as never }],
    [IChatRemoteService, { getMatchChatConfig, dispose: disposeChat } as never],
    [IMatchDetailService, { getIsShowCat, getHdLiveData } as never],
    [IStorage, memoryStorage(phone)],
    [ICurrentUserService, { user } as never],
    [IFollowUserService, follows],
    [IAppConfigService, { openControl } as never],
    [ITimeService, { now: () => now } as never],
    [footballMatches.live, { freshScheduleOf: () => listed } as never],
    [footballMatches.latestStates, { tell }],
  )
  return new MatchDetailHeaderBloc(sport, { matchId: 7, ...page }, services)
}

/** Makes a request wait until the test answers it with the returned function. */
function held<A extends unknown[], T>(request: import('vitest').Mock<(...args: A) => Promise<Result<T>>>) {
  let answer = (_result: Result<T>) => {}
  request.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  return async (result: Result<T>) => {
    answer(result)
    await pass()
  }
}

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)
const tabsOf = ({ tabs }: MatchDetailHeaderBloc<Header>) => tabs.tabTypes.value?.map((type) => Tab[type])
const currentOf = ({ tabs }: MatchDetailHeaderBloc<Header>) => Tab[tabs.currentTabType.value!]
const stored = (key: string) => phone.get(`MatchDetailFootball.${key}`)

beforeEach(() => {
  vi.resetAllMocks()
  vi.useFakeTimers({ now })
  Ioc.use(servicesOf([IUmengService, { addEvent } as never]))
  phone = new Map()
  header = new ValueSubject<Header>()
  listed = undefined
  user = new ValueSubject<CurrentUser | undefined>(userOf(1, '138'))
  openControl = new ValueSubject({ isOpenOddsTrend: true, isOpenVideoLive: true } as OpenControlModel)
  getMatchChatConfig.mockResolvedValue(configOf())
  getIsShowCat.mockResolvedValue(new Success(false))
  getHdLiveData.mockResolvedValue(new Success([]))
})
afterEach(() => void vi.useRealTimers())

describe('The tabs of a match', () => {
  test('show 3 s after the header when nothing else answers, and later answers add theirs in its place', async () => {
    const [answerRooms, answerCat] = [held(getMatchChatConfig), held(getIsShowCat)]
    held(getHdLiveData)
    const bloc = open()
    await pass(8000)
    header.next({ state: 'running' })
    await pass(2999)
    expect([bloc.summary.value?.hasPlayed, tabsOf(bloc)]).toEqual([true, undefined])
    await pass(1)
    expect(tabsOf(bloc)).toEqual(['live', 'analysis', 'odds'])
    await answerRooms(configOf(roomOf('r1')))
    await answerCat(new Success(true))
    expect(tabsOf(bloc)).toEqual(['chat', 'live', 'analysis', 'odds', 'cat'])
    header.next({ state: 'running', hasLineup: true })
    await pass()
    header.next({ state: 'running' })
    await pass()
    expect(tabsOf(bloc)).toEqual(['chat', 'live', 'lineup', 'analysis', 'odds', 'cat'])
    expect(currentOf(bloc)).toBe('live')
  })

  test.for<[string, { list?: Header['state']; told?: Header['state']; asked?: Tab }, string | undefined]>([
    ['that runs in the list, at once', { list: 'running' }, 'live'],
    ['that runs by its header', { told: 'running' }, 'live'],
    ['that had just begun when its header was written', { list: 'running', told: 'before' }, 'live'],
    ['that was opened for its odds', { list: 'running', told: 'running', asked: Tab.odds }, undefined],
    ['to come', { list: 'before', told: 'before' }, undefined],
  ])('need not be known to open the live tab of a match %s', async ([, { list, told, asked }, current]) => {
    held(getMatchChatConfig)
    if (list) listed = { state: list }
    const bloc = open({ defaultTab: asked })
    if (told) header.next({ state: told })
    await pass(2000)
    expect([currentOf(bloc), tabsOf(bloc)]).toEqual([current, undefined])
    await pass(1000)
    expect(currentOf(bloc)).toBe(current ?? (asked ? 'odds' : 'analysis'))
  })

  test('wait for no clock when all have answered, and never lose one to a switch', async () => {
    getMatchChatConfig.mockResolvedValue(configOf(roomOf('r1')))
    const bloc = open()
    header.next({ state: 'before' })
    await pass()
    expect(tabsOf(bloc)).toEqual(['chat', 'live', 'analysis', 'odds'])
    openControl.next({ ...openControl.value!, isOpenOddsTrend: false })
    header.next({ state: 'running' })
    await pass()
    expect(tabsOf(bloc)).toEqual(['chat', 'live', 'analysis', 'odds'])
  })

  test('are complete after a dead network: what failed is asked for again with the header', async () => {
    getMatchChatConfig.mockResolvedValue(new Failure())
    const bloc = open()
    await pass(60_000)
    expect(getMatchChatConfig).toHaveBeenCalledTimes(1)
    getMatchChatConfig.mockResolvedValueOnce(configOf(roomOf('r1')))
    header.next({ state: 'running' })
    await pass()
    expect(tabsOf(bloc)).toContain('chat')
  })

  test('get the chat later when its server was down, which is not asked with each header', async () => {
    getMatchChatConfig.mockResolvedValue(new Failure())
    const bloc = open()
    await pass()
    for (let seconds = 0; seconds < 14; seconds += 4) {
      header.next({ state: 'running' })
      await pass(4000)
    }
    expect(getMatchChatConfig).toHaveBeenCalledTimes(2)
    getMatchChatConfig.mockResolvedValue(configOf(roomOf('r1')))
    header.next({ state: 'running' })
    await pass()
    expect(tabsOf(bloc)).toContain('chat')
    expect(getIsShowCat).toHaveBeenCalledTimes(1)
  })

  test.for<[Header['state'], { last?: number; asked?: Tab }, keyof typeof Tab]>([
    ['running', {}, 'live'],
    ['over', { last: Tab.odds }, 'live'],
    ['before', {}, 'analysis'],
    ['before', { last: Tab.odds }, 'odds'],
    ['interrupted', { last: Tab.odds }, 'odds'],
    ['cancelled', { last: Tab.lineup }, 'analysis'],
    ['before', { last: 99 }, 'analysis'],
    ['running', { last: Tab.analysis, asked: Tab.odds }, 'odds'],
    ['running', { asked: Tab.lineup }, 'live'],
    ['running', { asked: Tab.guess }, 'analysis'],
  ])('%s, %o: opens with %s', async ([state, { last, asked }, first]) => {
    for (const sport of [football, basketball]) {
      if (last) memoryStorage(phone).putInt(`MatchDetail${sport.matches.storageName}.tabTypeRecord`, last)
      const bloc = open({ defaultTab: asked }, sport)
      header.next({ state })
      await pass()
      expect(currentOf(bloc)).toBe(first)
    }
  })

  test.for([
    { choice: undefined, current: 'chat', kept: undefined },
    { choice: Tab.analysis, current: 'analysis', kept: 'int:2' },
  ])(
    'the page opens the late tab it was asked for, unless the user has chosen: $current',
    async (expected) => {
      const answerRooms = held(getMatchChatConfig)
      const bloc = open({ defaultTab: Tab.chat })
      header.next({ state: 'running' })
      await pass(3000)
      if (expected.choice) bloc.tabs.setCurrentTabType(expected.choice)
      await answerRooms(configOf(roomOf('r1')))
      expect([currentOf(bloc), stored('tabTypeRecord')]).toEqual([expected.current, expected.kept])
    },
  )

  test('the page opens the briefing it was asked for, unless the server knows of none', async () => {
    const openOnBriefing = async () => {
      const bloc = open({ defaultTab: Tab.cat })
      header.next({ state: 'over' })
      await pass(3000)
      return currentOf(bloc)
    }
    expect(await openOnBriefing()).toBe('live')
    held(getIsShowCat)
    expect(await openOnBriefing()).toBe('cat')
  })
})

describe('The chat room and the source of live video', () => {
  const rooms = [roomOf('r1', 'a'), roomOf('r2', 'b1')]
  const sources = [sourceOf('ext'), sourceOf('a', 'r1'), sourceOf('b1', 'r2'), sourceOf('b2', 'r2')]

  test.for<[string, { last?: [room: string, tag: string]; asked?: string }, [room: string, tag: string]]>([
    ['the first room, for who has chosen none', {}, ['r1', 'a']],
    ['what was chosen last', { last: ['r2', 'b2'] }, ['r2', 'b2']],
    ['a source without a room', { last: ['r1', 'ext'] }, ['r1', 'ext']],
    ['the source of the room, for a source that has gone', { last: ['r2', 'gone'] }, ['r2', 'b1']],
    ['the first room, for a room that has gone', { last: ['gone', 'b2'] }, ['r1', 'b2']],
    [
      'the room that the page was opened for, with its source',
      { last: ['r1', 'a'], asked: 'r2' },
      ['r2', 'b1'],
    ],
  ])('%s', async ([, { last, asked }, selected]) => {
    for (const isRoomFirst of [true, false]) {
      phone = new Map()
      if (last) {
        const storage = memoryStorage(phone)
        storage.put('MatchDetailFootball.selectedMatchChatRoomIdMap', { 7: last[0] })
        storage.put('MatchDetailFootball.selectedMatchVideoLiveTagMap', { 7: last[1] })
      }
      const answers = [
        [held(getMatchChatConfig), configOf(...rooms)],
        [held(getHdLiveData), new Success(sources)],
      ] as const
      const bloc = open({ defaultChatRoomId: asked })
      for (const [answer, result] of isRoomFirst ? answers : [...answers].reverse())
        await answer(result as never)
      expect([bloc.selectedChatRoomId.value, bloc.selectedLiveTag.value]).toEqual(selected)
    }
  })

  test('a room opens while the sources hang', async () => {
    held(getHdLiveData)
    getMatchChatConfig.mockResolvedValue(configOf(...rooms))
    const bloc = open()
    await pass()
    expect(bloc.selectedChatRoomId.value).toBe('r1')
  })

  test('each source of a room can be chosen, and is there when the match is opened again', async () => {
    getMatchChatConfig.mockResolvedValue(configOf(...rooms))
    getHdLiveData.mockResolvedValue(new Success(sources))
    for (const tag of ['b1', 'b2']) {
      const bloc = open()
      await pass()
      bloc.setSelectedLiveChat({ roomId: 'r2', tag })
      expect([bloc.selectedChatRoomId.value, bloc.selectedLiveTag.value]).toEqual(['r2', tag])
      bloc.dispose()
      const again = open()
      await pass()
      expect([again.selectedChatRoomId.value, again.selectedLiveTag.value]).toEqual(['r2', tag])
    }
  })

  test('a login asks again for the rooms, which tell whom the user follows', async () => {
    user.next(undefined)
    getMatchChatConfig.mockResolvedValue(configOf(...rooms))
    const bloc = open()
    await pass()
    bloc.setSelectedLiveChat({ roomId: 'r2' })
    const followed = configOf({ ...rooms[0]!, isFollowedUser: true }, rooms[1]!)
    getMatchChatConfig.mockResolvedValue(followed)
    user.next(userOf(1))
    await pass()
    expect(bloc.matchChatConfig.value).toEqual(followed.data)
    expect(bloc.selectedChatRoomId.value).toBe('r2')
  })

  test('a room tells whether its host is followed, wherever that happens, also while the rooms load', async () => {
    const answerRooms = held(getMatchChatConfig)
    const bloc = open()
    const follow = async (userId: number, kind: FollowedUserType, isFollowed = true) => {
      follows.setFollowUser({ userId, isFollowed, kind })
      await pass()
      return bloc.matchChatConfig.value?.rooms.map((room) => room.isFollowedUser)
    }
    await follow(812, FollowedUserType.prospect)
    await answerRooms(
      configOf(
        ...[812, 813, undefined].map((tagId) => ({ ...roomOf(`${tagId}`), tagId, isFollowedUser: false })),
      ),
    )
    expect(await follow(813, FollowedUserType.plan)).toEqual([true, false, false])
    expect(await follow(813, FollowedUserType.prospect)).toEqual([true, true, false])
    expect(await follow(812, FollowedUserType.prospect, false)).toEqual([false, true, false])
  })

  test('the list of rooms shows by itself for 5 s, unless the user takes it over', async () => {
    getMatchChatConfig.mockResolvedValue(configOf(...rooms))
    for (const isTaken of [false, true]) {
      const bloc = open({ defaultTab: Tab.chat })
      header.next({ state: 'running' })
      await pass(4999)
      expect(bloc.isChatRoomListShow.value).toBe(true)
      if (isTaken) bloc.setIsChatRoomListShow(true)
      expect(bloc.isChatRoomListPassing).toBe(!isTaken)
      await pass(1)
      expect(bloc.isChatRoomListShow.value).toBe(isTaken)
      bloc.tabs.setCurrentTabType(Tab.live)
      bloc.tabs.setCurrentTabType(Tab.chat)
      await pass()
      expect(bloc.isChatRoomListShow.value).toBe(isTaken)
    }
  })
})

describe('Live video', () => {
  const sources = new Success([sourceOf('a', 'r1')])
  const login = async () => true

  beforeEach(() => {
    getHdLiveData.mockResolvedValue(sources)
  })

  test.for<
    [string, { at?: Header; before?: () => void; roomId?: string; last?: number }, number | undefined]
  >([
    ['opens again for who had it last', {}, live],
    ['not without a login', { before: () => user.next(undefined) }, undefined],
    ['not with the switch off', { before: () => openControl.next({} as OpenControlModel) }, undefined],
    ['not where the match has none', { at: { state: 'running', hasVideo: false } }, undefined],
    ['not without sources', { before: () => getHdLiveData.mockResolvedValue(new Success([])) }, undefined],
    ['not after the match', { at: { state: 'over' } }, undefined],
    ['not 11 minutes before it', { at: { state: 'before', kickOff: minutesAhead(11) } }, undefined],
    ['10 minutes and 59 seconds before it', { at: { state: 'before', kickOff: minutesAhead(10.99) } }, live],
    ['opens with the room that shows it', { last: animate, roomId: 'r1' }, live],
    ['leaves the animation to who had that', { last: animate, roomId: 'r2' }, animate],
  ])('%s', async ([, { at = { state: 'running' } as Header, before, roomId, last = live }, shown]) => {
    for (const [sport, key] of [
      [football, 'MatchDetailFootball.footballMatchDetailShowVideoType'],
      [basketball, 'MatchDetailBasketball.basketballMatchDetailShowVideoType'],
    ] as const) {
      memoryStorage(phone).putInt(key, last)
      before?.()
      const bloc = open({ defaultChatRoomId: roomId }, sport)
      header.next(at)
      await pass()
      expect(bloc.video.shownVideoType.value).toBe(shown)
    }
  })

  test('goes on after the final whistle, and opens no more once it is closed', async () => {
    const bloc = open()
    header.next({ state: 'running' })
    await pass()
    expect(await bloc.video.toggleLive(login)).toBeUndefined()
    await pass()
    header.next({ state: 'over', hasVideo: false })
    await pass()
    expect(bloc.video.shownVideoType.value).toBe(live)
    await bloc.video.toggleLive(login)
    await pass()
    expect(bloc.video.shownVideoType.value).toBeUndefined()
    expect(await bloc.video.toggleLive(login)).toBe('直播已结束')
    expect(phone.has('MatchDetailFootball.footballMatchDetailShowVideoType')).toBe(false)
  })

  const refused = new Failure({ error: new HttpStatusException({ title: 'Forbidden', status: 403 }) })
  test.for<[string | undefined, Header, Result<LiveItem[]>]>([
    [undefined, { state: 'running' }, sources],
    ['直播已结束', { state: 'over' }, sources],
    ['直播暂未开始', { state: 'before', kickOff: minutesAhead(12) }, sources],
    ['暂无最新直播信息', { state: 'running' }, new Success([])],
    ['该直播在您所在地区不可用', { state: 'running' }, refused],
    ['网络已断开', { state: 'running' }, new Failure({ message: '网络已断开' })],
  ])('a tap on its button tells: %s', async ([notice, at, answer]) => {
    getHdLiveData.mockResolvedValue(answer)
    const bloc = open()
    header.next(at)
    await pass()
    expect(await bloc.video.toggleLive(login)).toBe(notice)
    await pass()
    expect(bloc.video.shownVideoType.value).toBe(notice ? undefined : live)
    expect(addEvent).toHaveBeenCalledTimes(notice ? 0 : 1)
  })

  test.for<[string, Result<LiveItem[]>, { isChanged?: boolean }, number | undefined, string | undefined]>([
    ['opens them', sources, {}, live, undefined],
    ['opens nothing over a later choice', sources, { isChanged: true }, animate, undefined],
    ['does not ask twice', new Failure({ message: '网络已断开' }), {}, undefined, '网络已断开'],
  ])(
    'a tap waits for sources that are on their way: %s',
    async ([, result, { isChanged }, shown, notice]) => {
      const answer = held(getHdLiveData)
      const bloc = open()
      header.next({ state: 'running' })
      await pass()
      const tap = bloc.video.toggleLive(login)
      await pass(5000)
      expect(bloc.video.isOpeningLive.value).toBe(true)
      if (isChanged) bloc.video.toggleAnimation()
      await answer(result)
      expect([await tap, bloc.video.isOpeningLive.value]).toEqual([notice, false])
      await pass()
      expect(bloc.video.shownVideoType.value).toBe(shown)
      expect(getHdLiveData).toHaveBeenCalledTimes(1)
    },
  )

  test('the login that a tap demands brings the sources of a bound phone', async () => {
    user.next(undefined)
    const external = sourceOf('ext')
    getHdLiveData.mockImplementation(
      async (_id, hasPhone) => new Success(hasPhone ? [external, ...sources.data] : [external]),
    )
    const bloc = open()
    header.next({ state: 'running' })
    await pass()
    expect(await bloc.video.toggleLive(async () => false)).toBeUndefined()
    expect(bloc.video.shownVideoType.value).toBeUndefined()
    const loginWithPhone = async () => {
      user.next(userOf(1, '138'))
      return true
    }
    expect(await bloc.video.toggleLive(loginWithPhone)).toBeUndefined()
    await pass()
    expect(bloc.video.shownVideoType.value).toBe(live)
    expect(bloc.video.liveItems.value).toHaveLength(2)
  })
})

test('Rows elsewhere in the app learn each score of the header, and how old it is', async () => {
  open()
  header.next({ state: 'running' })
  await pass()
  expect(tell).toHaveBeenCalledWith(7, { status: 1, homeScore: 2, awayScore: 1 }, headerTime)
})

test('A page that has gone listens to nobody, and late answers change nothing', async () => {
  const answerRooms = held(getMatchChatConfig)
  getHdLiveData.mockResolvedValueOnce(new Success([sourceOf('a')]))
  const bloc = open()
  header.next({ state: 'running' })
  await pass()
  const answerSources = held(getHdLiveData)
  user.next(userOf(2))
  await pass()
  const tap = bloc.video.toggleLive(async () => true)
  await pass()
  bloc.dispose()
  await answerRooms(configOf(roomOf('r1', 'a')))
  await answerSources(new Success([sourceOf('a', 'r1')]))
  await tap
  expect([header.hasListeners, user.hasListeners, openControl.hasListeners]).toEqual([false, false, false])
  expect([phone.size, disposeChat.mock.calls.length, addEvent.mock.calls.length]).toEqual([0, 1, 0])
})
