/*
 * Mounts the list with a real `BlacklistService` over a stub of the store, so the tests cover the
 * way from a tap through the service and back to the rows. Each test decides how the store answers
 * and then reads the names on the screen.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IBlacklistService } from '#/core/contract/blacklist_service.ts'
import type { IBallDAO } from '#/core/contract/blacklist_store.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { BlacklistService } from '#/member/service/blacklist_service.ts'
import { BlockedUsers } from '#/member/view/users/blocked_users.tsx'

const { ballPubUser, prospectUser } = BlacklistTargetType
const show = vi.fn()
const dao = { getBlacklists: vi.fn(), insertBlacklist: vi.fn(), deleteBlacklist: vi.fn() }
let service: BlacklistService

beforeEach(() => {
  // Removes the stubs' answers as well as their recorded calls, so a rejection from one test
  // doesn't reach the next. The empty list below must therefore be set after it.
  vi.resetAllMocks()
  dao.getBlacklists.mockResolvedValue([])
  // A service of its own for each test keeps the blocks of one test out of the next.
  service = new BlacklistService(dao as Partial<IBallDAO> as IBallDAO)
})

/**
 * Reads `service` when it is called, so a test can replace it first.
 */
const open = () => {
  const services = servicesOf([IBlacklistService, service], [IToastService, { show }])
  const screen = (
    <div style={{ height: 500 }}>
      <BlockedUsers type={ballPubUser} />
    </div>
  )
  mount(screen, { services })
}
const names = () =>
  [...document.querySelectorAll('li')].map((row) => row.firstElementChild!.nextSibling!.textContent)

test('shows users who are blocked while it is open; a double tap lifts one block', async () => {
  open()
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  for (const id of [1, 2, 3]) await service.addBlacklist(ballPubUser, { id, name: `u${id}` })
  // The same id under the other kind must not show in this list, and its block must survive when
  // user 3 is unblocked.
  await service.addBlacklist(prospectUser, { id: 3, name: 'author' })
  await expect.poll(names).toEqual(['u3', 'u2', 'u1'])
  // The first button belongs to u3, the latest block. Once u3 is gone, u2 moves into that row, and
  // the second tap must not lift u2's block too.
  await page.getByRole('button').first().dblClick()
  await expect.poll(names).toEqual(['u2', 'u1'])
  expect(dao.deleteBlacklist.mock.calls).toEqual([[3, ballPubUser]])
})

test('a list that could not be read is read again', async () => {
  dao.getBlacklists.mockRejectedValue(new Error('SQLITE_BUSY'))
  service = new BlacklistService(dao as Partial<IBallDAO> as IBallDAO)
  open()
  const retry = page.getByRole('button')
  await expect.element(retry).toBeVisible()
  dao.getBlacklists.mockResolvedValue([{ targetType: ballPubUser, targetId: 1, targetName: 'u1' }])
  await retry.click()
  await expect.poll(names).toEqual(['u1'])
})

test('a block that could not be lifted comes back, and the user is told', async () => {
  await service.addBlacklist(ballPubUser, { id: 1, name: 'u1' })
  open()
  dao.deleteBlacklist.mockRejectedValue(new Error('SQLITE_FULL'))
  await page.getByRole('button').click()
  // The pattern asks for a Chinese character, so the bare text `SQLITE_FULL` wouldn't pass.
  await vi.waitFor(() =>
    expect(show).toHaveBeenCalledWith(expect.stringMatching(/[\u4e00-\u9fff]/), expect.anything()),
  )
  expect(names()).toEqual(['u1'])
})
