/*
 * Checks the single warning that protectData gives when the database lives in memory. The toast
 * service is a mock in a container of its own, so the shown text can be read back.
 */
import { expect, test, vi } from 'vitest'
import { IToastService } from '#/core/contract/toast_service.ts'
import { protectData } from '#/core/storage/protect_data.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { replaceSide } from '#/platform/port.ts'

test('in a window that keeps no data, the user is told so once', async () => {
  replaceSide(database, await databaseInMemory())
  const show = vi.fn()
  const container = new InjectorObjectContainer()
  container.registerSingleton(IToastService, () => ({ show }))
  Ioc.use(container)
  protectData()
  await vi.waitFor(() => expect(show).toHaveBeenCalledOnce())
  expect(show.mock.calls[0]![0]).toContain('此窗口不保存数据')
  protectData()
  // The check runs asynchronously, so a second toast would only appear after a turn of the event
  // loop.
  await new Promise((resolve) => setTimeout(resolve))
  expect(show).toHaveBeenCalledOnce()
})
