/*
 * Checks that a paged list of followed users neither skips nor loses rows when follows change
 * between two page loads. `rows` plays the server and `Rows` cuts pages from it, while the real
 * `FollowUserService` spreads the news. Each test loads two pages, changes a follow and then goes
 * on loading, in some cases past a page that fails.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

interface Row {
  readonly id: number
  readonly userId: number
  readonly isFollowed: boolean
}

const pageSize = 4
/** The rows on the server, each with the id of its author. */
let rows: Row[]
let failingPage: number | undefined
const follows = new FollowUserService()

/**
 * Pages count from 1. With 15 rows, page 2 covers places 4 to 7 and names 3 as the next; page 4
 * holds the last three rows and names none.
 */
class Rows extends FollowedUsersBloc<Row> {
  protected async getPage(pageIndex = 1): Promise<Result<Paging<Row>>> {
    if (pageIndex === failingPage) return new Failure()
    const end = pageIndex * pageSize
    const next = end < rows.length ? pageIndex + 1 : undefined
    return new Success(new Paging(rows.slice(end - pageSize, end), next))
  }
}

/**
 * Changes the server's rows before the news goes out, so that a load started by the news sees them
 * already. A new follow gets a single row, id 99, at the top.
 */
async function setFollow(userId: number, isFollowed: boolean) {
  const others = rows.filter((row) => row.userId !== userId)
  rows = isFollowed ? [{ id: 99, userId, isFollowed }, ...others] : others
  follows.setFollowUser({ userId, isFollowed, kind: FollowedUserType.guess })
  // Subjects tell their subscribers in a microtask.
  await new Promise((resolve) => setTimeout(resolve))
}

async function startWithTwoPages() {
  const bloc = new Rows(FollowedUserType.guess, follows, ({ id }) => id)
  // `follows` outlives the single test, so each list must stop listening to it.
  onTestFinished(() => bloc.dispose())
  await bloc.reload()
  await bloc.loadNext()
  return bloc
}

const idsOf = (bloc: Rows, userId: number) =>
  bloc.currentListItems.filter((row) => row.userId === userId).map(({ id }) => id)

beforeEach(() => {
  rows = [1, 1, 1, 2, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2].map((userId, id) => ({ id, userId, isFollowed: true }))
  failingPage = undefined
})

// The two loaded pages hold ids 0 to 7, seven of them by user 1. After the unfollow the server has
// six rows: 3, 10, 11, 12, 13, 14. Asking for page 3 would find nothing, so the list goes back
// ceil(7 / 4) = 2 pages to page 1 and then loads page 2. Row 3 comes twice but is listed once. In
// the second case the failed reload must not lose the count of seven.
test.each([
  ['unfollowed', undefined],
  ['unfollowed, and the next reload fails halfway', 2],
])('nothing is skipped when somebody who has many rows is %s', async (_how, failing) => {
  const bloc = await startWithTwoPages()
  await setFollow(1, false)
  failingPage = failing
  if (failing) await bloc.reloadPages()
  failingPage = undefined
  while (bloc.isHasNext.value) await bloc.loadNext()
  expect(idsOf(bloc, 2)).toEqual([3, 10, 11, 12, 13, 14])
})

test('a newly followed user shows up even after a reload that failed halfway', async () => {
  const bloc = await startWithTwoPages()
  await setFollow(3, true)
  failingPage = 2
  await bloc.reloadPages()
  failingPage = undefined
  expect(idsOf(bloc, 3)).toEqual([])
  // `renew` loads only if the list still knows that somebody is missing. Page 1 of the failed
  // reload had cleared that mark, so finding row 99 proves that the failure restored it.
  bloc.renew()
  await bloc.outcome()
  expect(idsOf(bloc, 3)).toEqual([99])
})
