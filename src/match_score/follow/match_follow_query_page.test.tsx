/*
 * Mounts the whole page with fake services and follows one failed sync and its retry. Local data
 * is empty throughout, so what the page shows depends on the sync alone: the failure as a button
 * at first, and the text for an empty list once the progress reaches 1.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { IMatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'
import { MatchFollowQueryPage } from '#/match_score/follow/match_follow_query_page.tsx'
import { createTestSportList } from '#/match_score/test_sport_list.tsx'

test('without an answer of the cloud, the page never claims that there are no followed matches', async () => {
  const { sport, container, dispose } = createTestSportList()
  const progress = new ValueSubject(0)
  // Reports a failure and leaves the progress at 0, so the page has no sign that the cloud has
  // answered.
  const sync = vi.fn<IMatchFollowSyncService['sync']>(async (onError) =>
    onError?.(new Failure({ message: '网络不通' })),
  )
  const followed = {
    matchFollowedController: new EventSubject<FootballScheduleModel>(),
    matchUnfollowedController: new EventSubject<number>(),
    newPutScheduleIdsController: new EventSubject<number[]>(),
  }
  // With no followed matches there are no months, so the bloc reads nothing else from the database
  // and does not ask whether a match is active.
  const services = servicesOf(
    [sport.follow, followed],
    [sport.sync, { progress, sync }],
    [sport.dao, { getAllMatches: async () => [] }],
    [sport.notes, container.getRequired(sport.notes)],
    [sport.liveSetting, container.getRequired(sport.liveSetting)],
    [ICurrentUserService, { user: new ValueSubject({ userId: 1, isVip: true } as CurrentUser) }],
    [IToastService, { show: () => () => {} }],
  )
  mount(<MatchFollowQueryPage sport={sport} filters={[]} />, { services })
  const failure = page.getByRole('button', { name: '网络不通' })
  await expect.element(failure).toBeVisible()
  expect(page.getByText('暂无数据').elements()).toHaveLength(0)

  // The retry only moves the progress to 1. That is enough to hide the old failure, because the
  // page hands it on only while the progress is below 1.
  sync.mockImplementation(async () => progress.next(1))
  await userEvent.click(failure)
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  dispose()
})
