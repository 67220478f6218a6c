/*
 * Checks that the list of followed users stays complete when somebody is unfollowed between or
 * during page loads. A real `FollowUserService` carries the news to the bloc, while
 * `getFollowedUser` is a mock that plays the server's pages. Every test starts with users 1, 2 and
 * 3 loaded, and with page 2 as the next one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import { MyFollowedBloc } from '#/member/bloc/my_followed_bloc.ts'
import type { MyFollowModel } from '#/member/model/my_follow_model.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

const { prospect, forum } = FollowedUserType
const getFollowedUser =
  vi.fn<(type: FollowedUserType, pageIndex?: number) => Promise<Result<Paging<MyFollowModel>>>>()
let followUserService: FollowUserService
let bloc: MyFollowedBloc

const page = (ids: readonly number[], next?: number) =>
  new Success(
    new Paging(
      ids.map((userId) => ({ userId, userName: '', headerPic: '', descList: [], isFollowed: true })),
      next,
    ),
  )

beforeEach(async () => {
  followUserService = new FollowUserService()
  bloc = new MyFollowedBloc(
    prospect,
    { getFollowedUser } as Partial<IMemberService> as IMemberService,
    followUserService,
  )
  // `mockReset` also drops answers that an earlier test queued but did not use, which would
  // otherwise be served here first.
  getFollowedUser.mockReset().mockResolvedValueOnce(page([1, 2, 3], 2))
  await bloc.reload()
})

// News without a kind applies to this list too, while news about another kind leaves it alone. An
// unfollowed user keeps their row, so the length stays 3 and the user can be followed again.
test.each([
  [{ userId: 2, kind: prospect }, [1, 3]],
  [{ userId: 2 }, [1, 3]],
  [{ userId: 2, kind: forum }, [1, 2, 3]],
  [{ userId: 9, kind: prospect }, [1, 2, 3]],
])('after %j was unfollowed on any page, %j are followed', async (user, expected) => {
  followUserService.setFollowUser({ ...user, isFollowed: false })
  // Gives the bloc a turn to handle the news before the list is read.
  await Promise.resolve()
  const users = bloc.currentListItems
  expect(users.filter(({ isFollowed }) => isFollowed).map(({ userId }) => userId)).toEqual(expected)
  expect(users).toHaveLength(3)
})

// Without user 2, the server's first page becomes 1, 3, 4 and user 5 moves to the second. Going
// straight on to page 2 would miss user 4, so page 1 is loaded again. The failed attempt must not
// cancel that, hence the two requests for page 1. Users 1 and 3 are not added twice.
test('nobody is left out when users have moved up to a page that was already loaded', async () => {
  followUserService.setFollowUser({ userId: 2, kind: prospect, isFollowed: false })
  await Promise.resolve()
  getFollowedUser
    .mockResolvedValueOnce(new Failure())
    .mockResolvedValueOnce(page([1, 3, 4], 2))
    .mockResolvedValueOnce(page([5]))
  for (let i = 0; i < 3; i++) await bloc.loadNext()
  expect(bloc.currentListItems.map(({ userId }) => userId)).toEqual([1, 2, 3, 4, 5])
  expect(getFollowedUser.mock.calls.map(([, pageIndex]) => pageIndex)).toEqual([undefined, 1, 1, 2])
})

// The answer 4, 5, 6 was made before the unfollowing counted. Afterwards page 2 holds 5, 6, 7, so
// going on to page 3 would miss user 7. The bloc keeps the answer, asks for page 2 again and adds
// only user 7.
test('nobody is left out when somebody is unfollowed while the next page loads', async () => {
  getFollowedUser
    .mockImplementationOnce(async () => {
      followUserService.setFollowUser({ userId: 2, kind: prospect, isFollowed: false })
      // Holds the page back, so that the news is handled while the request is still open.
      await wait(0)
      return page([4, 5, 6], 3)
    })
    .mockResolvedValueOnce(page([5, 6, 7], 3))
  for (let i = 0; i < 2; i++) await bloc.loadNext()
  expect(bloc.currentListItems.map(({ userId }) => userId)).toEqual([1, 2, 3, 4, 5, 6, 7])
  expect(getFollowedUser).toHaveBeenLastCalledWith(prospect, 2)
})
