/*
 * Checks how the bloc of an author's page weighs the server's answers against news about following
 * and pushes. The services are replaced by subjects and mocks, so a test decides when news arrives
 * and when a request is answered. News counts more than a request that was already under way, and
 * less than one that starts later.
 */
import { expect, test, vi } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import type { FollowUserModel } from '#/core/contract/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { AuthorHomeBloc } from '#/prospect/author_home/author_home_bloc.ts'
import type { AuthorHomeModel } from '#/prospect/model/author_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import type { PushAuthorModel } from '#/prospect/service/push_author_service.ts'

/** Waits until all listeners have been called. */
const told = () => new Promise((resolve) => setTimeout(resolve))
const { prospect, forum } = FollowedUserType
const homeWith = (isFocus: boolean): AuthorHomeModel => ({
  author: { id: 12, name: '老王', isFocus, isPush: false },
  leagueRecords: [],
  normalRecords: [],
  isShowLinChang: false,
})

/**
 * `fetchAuthorHome` has no answer of its own, so a test must give it one before it loads the bloc
 * or changes the user.
 */
function start() {
  const fetchAuthorHome = vi.fn<() => Promise<Result<AuthorHomeModel>>>()
  const fetchAuthorArticleList = vi.fn(async () => new Success(new Paging([])))
  const user = new ValueSubject<CurrentUser | undefined>(undefined)
  const followed = new EventSubject<FollowUserModel>()
  const pushed = new EventSubject<PushAuthorModel>()
  const bloc = new AuthorHomeBloc(12, {
    remoteService: { fetchAuthorHome, fetchAuthorArticleList } as Partial<IProspectRemoteService> as never,
    currentUser: { user },
    followUserService: { followUserController: followed, setFollowUser: vi.fn() },
    pushAuthorService: { pushAuthorStream: pushed, setPushAuthor: vi.fn() },
  })
  // Gives the follow flag first, then the push flag. It needs loaded content and throws before the
  // first successful load.
  const flags = () => {
    const { isFocus, isPush } = bloc.content.value!.author
    return [isFocus, isPush]
  }
  return { bloc, fetchAuthorHome, fetchAuthorArticleList, user, followed, pushed, flags }
}

test('changes that other pages report about this author count more than the answer to an earlier request', async () => {
  const { bloc, fetchAuthorHome, followed, pushed, flags } = start()
  fetchAuthorHome.mockResolvedValueOnce(new Success(homeWith(false)))
  await bloc.load()
  // None of these three may change the flags: the first and the last concern author 13, and the
  // second concerns user 12 of the forum, who is not expert 12.
  followed.next({ userId: 13, kind: prospect, isFollowed: true })
  followed.next({ userId: 12, kind: forum, isFollowed: true })
  pushed.next({ authorTagId: 13, isPush: true })
  await told()
  expect(flags()).toEqual([false, false])

  // Keeps the second request open, so that the news below arrives between its start and its
  // answer.
  let answer!: (home: Result<AuthorHomeModel>) => void
  fetchAuthorHome.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  const loaded = bloc.load()
  followed.next({ userId: 12, kind: prospect, isFollowed: true })
  pushed.next({ authorTagId: 12, isPush: true })
  await told()
  expect(flags()).toEqual([true, true])
  // The answer still says false for both flags, but it belongs to a request that is older than the
  // news.
  answer(new Success(homeWith(false)))
  await loaded
  expect(flags()).toEqual([true, true])

  // This request starts after the news, so the server has the last word again.
  fetchAuthorHome.mockResolvedValueOnce(new Success(homeWith(false)))
  await bloc.load()
  expect(flags()).toEqual([false, false])
})

test('another user never sees whom the previous one followed, even if the author can’t be loaded again', async () => {
  const { bloc, fetchAuthorHome, user, flags } = start()
  fetchAuthorHome.mockResolvedValue(new Success(homeWith(true)))
  await bloc.load()
  // The reload for the new user fails, so the flags can only turn false because the bloc clears
  // them itself.
  fetchAuthorHome.mockResolvedValue(new Failure())
  user.next({ userId: 7 } as CurrentUser)
  await told()
  expect(flags()).toEqual([false, false])
  fetchAuthorHome.mockResolvedValue(new Success(homeWith(true)))
  // Clearing must not hide the answer to the request that follows it: the follow flag comes back
  // as true, while the push flag is false in the answer too.
  user.next({ userId: 8 } as CurrentUser)
  await told()
  expect(flags()).toEqual([true, false])
})

test('the articles are requested while the request for the author hangs', () => {
  const { bloc, fetchAuthorHome, fetchAuthorArticleList } = start()
  // A promise that never settles. If the articles waited for the author, their request would never
  // start.
  fetchAuthorHome.mockReturnValue(new Promise(() => {}))
  void bloc.load()
  expect(fetchAuthorArticleList).toHaveBeenCalledOnce()
})
