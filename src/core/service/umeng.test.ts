/*
 * Follows events from the helper through the container and the service to a replaced analytics
 * side. The one test covers the order of start and events, the default attributes and a rejected
 * event.
 */
import { expect, test, vi } from 'vitest'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengService } from '#/core/service/umeng_service.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { analytics } from '#/platform/analytics.ts'
import { replaceSide } from '#/platform/port.ts'

test('Events reach the analytics once it runs; a failed event is only logged', async () => {
  const addEvent = vi.fn(async () => {})
  // Checks the order at the moment of the start. An earlier event would make the start fail, and
  // then neither event would arrive below.
  const initialise = vi.fn(async () => expect(addEvent).not.toHaveBeenCalled())
  replaceSide(analytics, { initialise, addEvent })
  const logger = { d: vi.fn(), e: vi.fn() }
  const container = new InjectorObjectContainer()
  container.registerSingleton(IUmengService, () => new UmengService('kairon', logger))
  Ioc.use(container)

  UmengEventHelper.addEvent(UmengEventType.scoreDatabase)
  UmengEventHelper.addEventString('122', { sport: 'football' })
  await vi.waitFor(() => expect(addEvent).toHaveBeenCalledTimes(2))
  expect(addEvent.mock.calls).toEqual([
    ['118', { '118': '' }],
    ['122', { sport: 'football' }],
  ])

  // Rejects one call only. The helper returns nothing, so the failure can be seen in the logger
  // alone.
  addEvent.mockRejectedValueOnce(new Error('Offline'))
  UmengEventHelper.addEvent(UmengEventType.chatRoom)
  await vi.waitFor(() => expect(logger.e).toHaveBeenCalledTimes(1))
})
