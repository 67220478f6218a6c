/*
 * Tests how the bloc coordinates two requests: the head with the categories, and the topics of one
 * category. Both are mocks, and fake timers let the wait for a slow head pass at once. The
 * recorded first arguments of the topic requests show which categories were asked for, and in
 * which order.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ForumCommunityBloc } from '#/forum/community/forum_community_bloc.ts'
import type { CommunityHeadModel, ForumTopicItemModel } from '#/forum/model/feed_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

/**
 * The order of the types matters, because the first one becomes the choice: headOf(4, 1) selects
 * 4, and headOf() leaves the choice undefined.
 */
const headOf = (...types: number[]) =>
  new Success<CommunityHeadModel>({
    plates: [],
    hotMatches: [],
    categories: types.map((type) => ({ type, title: `${type}` })),
  })
const topics = new Success([{ id: 1 } as ForumTopicItemModel])

const getCommunityHead = vi.fn<IForumRemoteService['getCommunityHead']>()
const getCommunityTopicList = vi.fn<IForumRemoteService['getCommunityTopicList']>()
let bloc: ForumCommunityBloc

beforeEach(() => {
  vi.useFakeTimers()
  // A reset also removes the answers that an earlier test has set, so the defaults have to be set
  // after it.
  vi.resetAllMocks()
  getCommunityHead.mockResolvedValue(headOf(4, 1))
  getCommunityTopicList.mockResolvedValue(topics)
  const service = { getCommunityHead, getCommunityTopicList } as Partial<IForumRemoteService>
  // No language is chosen, so the requests fall back to Mandarin.
  const app = { languageType: new ValueSubject<LanguageType | undefined>(undefined) } as Partial<IAppService>
  bloc = new ForumCommunityBloc(service as IForumRemoteService, app as IAppService)
})

const askedTypes = () => getCommunityTopicList.mock.calls.map(([type]) => type)

test('it opens with the server’s first category, and a pull loads the head again but keeps the choice', async () => {
  await bloc.load()
  // One call only: the head chose category 4 before the feed was first asked, so that choice
  // caused no second load.
  expect(getCommunityTopicList).toHaveBeenCalledExactlyOnceWith(4, LanguageType.mandarin)
  bloc.head.setFilter(1)
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyLoading)
  await vi.runAllTimersAsync()
  // Choosing the same category again does nothing. The third request comes from the pull, and
  // category 1 survives because the new head still contains it.
  bloc.head.setFilter(1)
  await bloc.load()
  expect(askedTypes()).toEqual([4, 1, 1])
  expect(getCommunityHead).toHaveBeenCalledTimes(2)
})

test.each([
  ['has no categories', headOf()],
  ['has failed', new Failure()],
])('topics load even if the head %s, and the next load requests the head again', async (_, head) => {
  getCommunityHead.mockResolvedValueOnce(head)
  await bloc.load()
  expect(bloc.content.value).toBe(topics.data)
  await bloc.load()
  await vi.runAllTimersAsync()
  // The first request had no category. The head of the second load then brings category 4.
  expect(askedTypes()[0]).toBeUndefined()
  expect(askedTypes().at(-1)).toBe(4)
})

test('topics don’t wait for the head for ever, and load again for its category when it comes', async () => {
  let answer = (_: ReturnType<typeof headOf>) => {}
  // The promise stays open until the test calls answer, which plays a very slow server.
  getCommunityHead.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const loaded = bloc.load()
  // This runs the timer of the longest wait, so the topics load without a category.
  await vi.runAllTimersAsync()
  expect(await loaded).toBe(topics)
  answer(headOf(4))
  await vi.runAllTimersAsync()
  expect(askedTypes()).toEqual([undefined, 4])
})

test('if a category can’t be loaded, a message replaces the rows of the previous one', async () => {
  await bloc.load()
  getCommunityTopicList.mockResolvedValue(new Failure({ message: 'down' }))
  bloc.head.setFilter(1)
  await vi.runAllTimersAsync()
  expect(bloc.contentEmptyState.value).toEqual(new EmptyFailure('down'))
})
