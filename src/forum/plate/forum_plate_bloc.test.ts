/*
 * Checks how the choice of boards is restored, corrected, changed and stored, and which feed
 * requests follow from it. Each test gets fresh storage and a service that knows boards 3, 0 and
 * 7. The bloc is then driven through its public methods, and the tests look at the arguments of
 * the topic request and at the stored text.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import type { ForumTopicItemModel, PlateHeadModel } from '#/forum/model/feed_models.ts'
import { ForumPlateBloc } from '#/forum/plate/forum_plate_bloc.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, Success } from '#/framework/vq/result.ts'

/**
 * The only category has type 2, which is therefore the first argument of the topic requests below.
 */
const headOf = (...pubIds: number[]) =>
  new Success<PlateHeadModel>({
    plates: pubIds.map((pubId) => ({ pubId, pubName: `${pubId}`, topicNum: 0 })),
    categories: [{ type: 2, title: 'New' }],
  })
const getPlateHead = vi.fn<IForumRemoteService['getPlateHead']>()
const getPlateTopicList = vi.fn<IForumRemoteService['getPlateTopicList']>()
const service = { getPlateHead, getPlateTopicList } as Partial<IForumRemoteService> as IForumRemoteService

let storage = memoryStorage()
beforeEach(() => {
  // Clears the answers as well as the recorded calls, so it must run before the defaults are set.
  vi.resetAllMocks()
  storage = memoryStorage()
  getPlateHead.mockResolvedValue(headOf(3, 0, 7))
  getPlateTopicList.mockImplementation(
    async () => new Success(new Paging([{ id: 1 } as ForumTopicItemModel])),
  )
})

const stored = () => storage.getString('selectPlateIds')

test.each([
  ['nothing', undefined, [3, 0, 7]],
  ['a choice', [7, 3], [7, 3]],
  ['a board that is gone', [7, 99], [7]],
  ['only boards that are gone', [99], [3, 0, 7]],
])('with %s on the phone the feed has the right boards', async (_, ids, expected) => {
  if (ids) void storage.put('selectPlateIds', ids)
  const bloc = new ForumPlateBloc(service, storage)
  await bloc.reload()
  // Exactly one request: removing boards that are gone during the first load must not start the
  // feed a second time.
  expect(getPlateTopicList).toHaveBeenCalledExactlyOnceWith(2, expected, undefined)
  expect(stored()).toBe(JSON.stringify(expected))
})

test('a board that is switched off and on again stands last, also after a restart', async () => {
  const bloc = new ForumPlateBloc(service, storage)
  await bloc.reload()
  bloc.chaneSelectPlate(3)
  // The old topics go at once, without waiting for the new answer.
  expect(bloc.currentListItems).toEqual([])
  bloc.chaneSelectPlate(3)
  await vi.waitFor(() => expect(getPlateTopicList).toHaveBeenLastCalledWith(2, [0, 7, 3], undefined))
  // A second bloc on the same storage stands for the restart. It has the choice right after
  // construction, before anything loads.
  expect(new ForumPlateBloc(service, storage).selectPlate.value).toEqual([0, 7, 3])
})

test('if the boards can’t be loaded, the feed fails too, and the next try requests both', async () => {
  // Only the first call fails. The next one falls back to the default answer, so the second reload
  // can succeed.
  getPlateHead.mockResolvedValueOnce(new Failure({ message: 'down' }))
  const bloc = new ForumPlateBloc(service, storage)
  expect(await bloc.reload()).toMatchObject({ message: 'down' })
  expect(getPlateTopicList).not.toHaveBeenCalled()
  expect(await bloc.reload()).toBeInstanceOf(Success)
})
