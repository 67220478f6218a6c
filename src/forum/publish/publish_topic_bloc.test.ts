import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import type { MatchInfoModel } from '#/forum/model/match_info_model.ts'
import { PublishTopicBloc } from '#/forum/publish/publish_topic_bloc.ts'
import type { IForumConfigService } from '#/forum/service/forum_config_service.ts'
import type { IForumRemoteService, NewTopic } from '#/forum/service/forum_remote_service.ts'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'

const pick = (scheduleId: number): MatchInfoModel => ({
  match: {
    sportsType: SportsType.football,
    scheduleId,
    leagueId: 1,
    leagueName: '英超',
    matchTime: new Date(2026, 11, 31),
    homeTeam: 'A',
    awayTeam: 'B',
  },
  options: [
    { playType: PlayType.rq, goal: -0.5 },
    { playType: PlayType.dx, goal: 2.5, optionIndex: 1 },
  ],
})
const settings = { isNeedMatch: true, themePayNumbers: [5, 0, 10] } as unknown as ForumConfigModel

const appStates = replaceLifeCycle()
let phone: Map<string, string>
let forumConfig: ValueSubject<ForumConfigModel>
let reply: Result
const sent: NewTopic[] = []

beforeEach(() => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  phone = new Map()
  forumConfig = new ValueSubject()
  reply = new Success()
  sent.length = 0
})

/** Opens the page of a new topic. Without the `storage` of another page, it is as if the app had been started anew. */
function open({
  userId = 1,
  ballPubId,
  storage = memoryStorage(phone),
}: {
  userId?: number
  ballPubId?: number
  storage?: IStorage
} = {}) {
  const service: Partial<IForumRemoteService> = {
    async publishTopic(topic) {
      sent.push(topic)
      return reply
    },
    getPubList: async () => new Success([{ pubId: 3, pubName: '英超' }]),
    dispose() {},
  }
  return new PublishTopicBloc(
    userId,
    ballPubId,
    { forumConfig } as Partial<IForumConfigService> as IForumConfigService,
    service as IForumRemoteService,
    storage,
  )
}

function fill(bloc: PublishTopicBloc) {
  bloc.texts.title.next('标题')
  bloc.texts.openContent.next({ html: '<p>公开</p>' })
  bloc.texts.content.next('隐藏')
  bloc.setMatchList([pick(7)])
  bloc.selectedBallPubId.next(3)
  bloc.texts.isAgreeRule.next(true)
}

test('everything that the user enters is stored at once, for this user alone', () => {
  fill(open())
  vi.advanceTimersByTime(0)

  const later = open()
  expect(later.texts.title.value).toBe('标题')
  expect(later.texts.openContent.value.html).toBe('<p>公开</p>')
  expect(later.texts.content.value).toBe('隐藏')
  expect(later.matchList.value).toEqual([pick(7)])
  expect(later.freeTopicViewType.value).toBe(FreeTopicViewType.like)
  expect(later.selectedBallPubId.value).toBe(3)
  expect(later.texts.isAgreeRule.value).toBe(false)
  expect(open({ ballPubId: 0 }).selectedBallPubId.value).toBe(0)
  expect(open({ userId: 2 }).hasInput).toBe(false)
})

test('a user who types without a pause loses half a second at most when the app is killed', () => {
  const { title } = open().texts
  for (let letters = 1; letters <= 20; letters++) {
    title.next('a'.repeat(letters))
    vi.advanceTimersByTime(100)
  }
  expect(open().texts.title.value.length).toBeGreaterThanOrEqual(15)
})

test.each<[string, (bloc: PublishTopicBloc) => void]>([
  ['the page closes', (bloc) => bloc.dispose()],
  ['the app goes to the background', () => appStates.tell('paused')],
])('the last letters are kept when %s', (_, leave) => {
  const bloc = open()
  bloc.texts.title.next('a')
  leave(bloc)
  expect(open().texts.title.value).toBe('a')
})

test('a page notices that another one has continued its draft', () => {
  const storage = memoryStorage(phone)
  const below = open({ storage })
  below.texts.title.next('a')
  vi.advanceTimersByTime(500)
  const above = open({ storage })
  expect(below.isOutdated).toBe(false)
  above.texts.title.next('ab')
  above.dispose()
  expect([below.isOutdated, above.isOutdated]).toEqual([true, false])
})

test.each<[string, Result, { isKept: boolean; isUnanswered: boolean }]>([
  ['taken', new Success(), { isKept: false, isUnanswered: false }],
  ['refused', new Failure({ message: '没有次数' }), { isKept: true, isUnanswered: false }],
  ['not answered', new Failure({ error: new Error() }), { isKept: true, isUnanswered: true }],
])('a topic that was %s', async (_, answer, { isKept, isUnanswered }) => {
  const bloc = open()
  fill(bloc)
  reply = answer
  await bloc.publishTopic()
  expect(bloc.isUnanswered).toBe(isUnanswered)
  bloc.dispose()
  const later = open()
  expect(later.hasInput).toBe(isKept)
  expect(later.isUnanswered).toBe(isUnanswered)
})

test('without a network a topic isn’t sent, so the next try needs no question', async () => {
  vi.stubGlobal('navigator', { onLine: false })
  onTestFinished(() => void vi.unstubAllGlobals())
  const bloc = open()
  fill(bloc)
  reply = new Failure({ error: new Error() })
  await bloc.publishTopic()
  expect([bloc.hasInput, bloc.isUnanswered, open().isUnanswered]).toEqual([true, false, false])
})

test('a free topic without a condition has no hidden part, and a paid one has no condition', async () => {
  const bloc = open()
  fill(bloc)
  const sentNow = async () => {
    await bloc.publishTopic()
    return sent.at(-1)
  }
  expect(await sentNow()).toEqual({
    sportsType: SportsType.football,
    pubId: 3,
    title: '标题',
    publicContent: '<p>公开</p>',
    content: '隐藏',
    yuanbao: 0,
    viewType: FreeTopicViewType.like,
    picks: [{ scheduleId: 7, playType: PlayType.dx, goal: 2.5, optionIndex: 1 }],
  })
  bloc.setPrice(10)
  expect(await sentNow()).toMatchObject({ content: '隐藏', yuanbao: 10, viewType: FreeTopicViewType.unlimit })
  bloc.setPrice(0)
  bloc.setMatchList([])
  expect(await sentNow()).toMatchObject({
    sportsType: undefined,
    content: undefined,
    viewType: FreeTopicViewType.unlimit,
  })
})

test('the user is told one by one what is missing', async () => {
  forumConfig.next(settings)
  const bloc = open()
  await vi.advanceTimersByTimeAsync(0)
  const steps: [string | undefined, () => void][] = [
    ['forumPublishTopicSelectMatchHint', () => bloc.addPick(pick(7))],
    ['forumPublishTopicTitleTips', () => bloc.texts.title.next('a')],
    ['forumPublishTopicOpenContentTips', () => bloc.texts.openContent.next({ html: '<p><br/></p>' })],
    ['forumPublishTopicOpenContentTips', () => bloc.texts.openContent.next({ html: '<p>a</p>' })],
    ['forumPublishTopicContentTips', () => bloc.texts.content.next('a')],
    ['forumPublishTopicSelectPlateTips', () => bloc.selectedBallPubId.next(3)],
    ['forumPublishContentNotAgreeRuleTips', () => bloc.texts.isAgreeRule.next(true)],
    [undefined, () => {}],
  ]
  for (const [missing, add] of steps) {
    expect(bloc.findMissing()).toBe(missing)
    add()
  }
})

test('the price follows late settings until the author has chosen one', async () => {
  const bloc = open()
  const chosen = open()
  chosen.setPrice(0)
  forumConfig.next(settings)
  await vi.advanceTimersByTimeAsync(0)
  expect(bloc.price.value).toBe(5)
  expect(chosen.price.value).toBe(0)
})

test('a board that the user can’t write to isn’t chosen any more once the boards have loaded', async () => {
  const bloc = open({ ballPubId: 8 })
  await bloc.loadBallPubList()
  expect(bloc.selectedBallPubId.value).toBeUndefined()
})

test('a second pick on a match takes the place of the first', () => {
  const bloc = open()
  bloc.addPick(pick(7))
  bloc.addPick(pick(8))
  bloc.freeTopicViewType.next(FreeTopicViewType.follow)
  const changed = pick(7)
  bloc.addPick(changed)
  expect(bloc.matchList.value[0]).toBe(changed)
  expect(bloc.matchList.value).toHaveLength(2)
  expect(bloc.freeTopicViewType.value).toBe(FreeTopicViewType.follow)
})
