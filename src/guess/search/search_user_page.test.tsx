/*
 * Drives the search page in a browser and checks what is visible after each of four searches. The
 * page is mounted by its address with small fake services, and one mocked search function answers
 * all requests. Its recorded calls show at the end which names were really asked for.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { type SearchUserModel, toSearchUserModel } from '#/guess/model/predictor_models.ts'
import { GuessSearchUser } from '#/guess/routes.ts'
import { SearchUserPage } from '#/guess/search/search_user_page.tsx'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'

const getSearchUserList = vi.fn<(userName: string) => Promise<Result<SearchUserModel[]>>>()
// Must run before the test, because `mountAt` opens the page by its address.
PageRouter.register(route(GuessSearchUser, () => <SearchUserPage />))

/**
 * These are the field names of the raw record, which `toSearchUserModel` converts. "3" is the rank
 * that the test looks for as 周3.
 */
const ranks = {
  WeekWinRank: '3',
  MonthWinRank: '-',
  SeasonWinRank: '12',
  WeekBonusRank: '5',
  MonthBonusRank: '-',
  SeasonBonusRank: '-',
}

test('a search shows the predictors that it has found, and none from the search before', async () => {
  mountAt('/guesssearchuser', {
    services: servicesOf(
      [ICurrentUserService, { user: new ValueSubject(undefined) as never }],
      [IFollowUserService, new FollowUserService()],
      [IToastService, { show: () => () => {} }],
      [
        IGuessRemoteService,
        { getSearchUserList, getRandomHotUserList: async () => new Failure(), dispose() {} },
      ],
    ),
  })
  // Enter submits the form. The page then counts up the number of the search, so a name that isn't
  // empty mounts a new result widget.
  const search = async (userName: string) => {
    await userEvent.fill(page.getByRole('searchbox'), userName)
    await userEvent.keyboard('{Enter}')
  }
  // Only "b" fails, and other names find Somebody. If Somebody were still visible after "b", the
  // row could only come from the search before.
  getSearchUserList.mockImplementation(async (userName) =>
    userName === 'b'
      ? new Failure()
      : new Success([toSearchUserModel({ userId: 7, userName: 'Somebody', todayJoin: 3, ...ranks })]),
  )
  const somebody = page.getByText('Somebody')

  // The four searches cover success, failure, a blank name and an empty one. "  " shows that there
  // is no data, while "" brings back the random predictors, so that text disappears again.
  await search(' a')
  await expect.element(somebody).toBeVisible()
  await expect.element(page.getByText('周3')).toBeVisible()
  await search('b')
  await expect.element(page.getByRole('button', { name: '加载失败' })).toBeVisible()
  await expect.element(somebody).not.toBeInTheDocument()
  await search('  ')
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  await search('')
  await expect.element(page.getByText('暂无数据')).not.toBeInTheDocument()
  // Comparing sets ignores how often a name was asked for. What counts is that " a" kept its space
  // and that neither blank name reached the service.
  expect(new Set(getSearchUserList.mock.calls.flat())).toEqual(new Set([' a', 'b']))
})
