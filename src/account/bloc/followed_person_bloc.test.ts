/*
 * Checks how a person's follow mark settles when several sources disagree: the loaded answer, news
 * from elsewhere and a logout. `start` builds the bloc on plain subjects, so each test decides
 * what is told and when. Subjects tell their subscribers late, hence the wait for `told` before a
 * result is checked.
 */
import { expect, test, vi } from 'vitest'
import { FollowedPersonBloc } from '#/account/bloc/followed_person_bloc.ts'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import type { FollowUserModel } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'

interface Person {
  readonly isFollowed: boolean
}

/** Ends when all subscribers have been told. */
const told = () => new Promise((resolve) => setTimeout(resolve))

/**
 * Watches person 12 of the kind `guess` for user 1. `isFollowed` is a function so that it reads
 * the content anew at each call; it gives undefined until something has loaded.
 */
function start() {
  const fetch = vi.fn<() => Promise<Result<Person>>>()
  const user = new ValueSubject<CurrentUser | undefined>({ userId: 1 } as CurrentUser)
  const followed = new EventSubject<FollowUserModel>()
  const bloc = new FollowedPersonBloc<Person>({
    userId: 12,
    kind: FollowedUserType.guess,
    fetch,
    withFollow: (person, isFollowed) => ({ ...person, isFollowed }),
    currentUser: { user },
    followUserService: { followUserController: followed, setFollowUser: vi.fn() },
  })
  return { bloc, fetch, user, followed, isFollowed: () => bloc.content.value?.isFollowed }
}

test('a follow told elsewhere counts more than an answer that was asked for before', async () => {
  const { bloc, fetch, followed, isFollowed } = start()
  // Holds the resolver of the pending request, so that the answer can be given after the news.
  let answer = (_: Result<Person>) => {}
  fetch.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  const load = bloc.load()
  followed.next({ userId: 12, kind: FollowedUserType.guess, isFollowed: true })
  await told()
  answer(new Success({ isFollowed: false }))
  await load
  expect(isFollowed()).toBe(true)

  // Neither of these may count: the first has the right id but another kind, the second the right
  // kind but id 13.
  followed.next({ userId: 12, kind: FollowedUserType.forum, isFollowed: false })
  followed.next({ userId: 13, kind: FollowedUserType.guess, isFollowed: false })
  await told()
  expect(isFollowed()).toBe(true)
})

test('after a logout nobody is shown as followed', async () => {
  const { bloc, fetch, user, isFollowed } = start()
  fetch.mockResolvedValueOnce(new Success({ isFollowed: true }))
  await bloc.load()
  // Nothing is fetched again here. The change of user alone must turn the loaded mark from true to
  // false.
  user.next(undefined)
  await told()
  expect(isFollowed()).toBe(false)
})
