/*
 * Checks that `NoticeService` asks again after a failure when the app comes to the front, and
 * stops asking once it has notices. The test replaces the life cycle of the platform and announces
 * the states itself.
 */
import { expect, test, vi } from 'vitest'
import type { IConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import { NoticeService } from '#/app/config/service/notice_service.ts'
import { type NoticeModel, NoticeType } from '#/core/contract/notice_service.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type LifeCycleState, lifeCycle } from '#/platform/life_cycle.ts'
import { Listeners } from '#/platform/listeners.ts'
import { replaceSide } from '#/platform/port.ts'

test('Notices that could not be had come when the app returns to the front, and are then left alone', async () => {
  const states = new Listeners<LifeCycleState>()
  replaceSide(lifeCycle, {
    onStateChange: (hear) => states.add(hear),
    onBack: vi.fn(),
    minimise: vi.fn(),
    exit: vi.fn(),
  })
  // Fails until `mockResolvedValue` below replaces the reply.
  const getNoticeList = vi.fn<() => Promise<Result<NoticeModel[]>>>(async () => new Failure())
  const service = new NoticeService({
    getNoticeList,
  } as Partial<IConfigRemoteService> as IConfigRemoteService)
  const becomeState = async (state: LifeCycleState) => {
    states.tell(state)
    // Gives the awaited reply a turn to reach the service before the expectations run.
    await Promise.resolve()
  }
  await becomeState('paused')
  expect(service.notices.hasValue).toBe(false)
  const notices = [{ type: NoticeType.forumMain }]
  getNoticeList.mockResolvedValue(new Success(notices))
  await becomeState('resumed')
  expect(service.notices.value).toEqual(notices)
  await becomeState('resumed')
  // One call failed and one succeeded; the last return to the front must not add a third.
  expect(getNoticeList).toHaveBeenCalledTimes(2)
})
