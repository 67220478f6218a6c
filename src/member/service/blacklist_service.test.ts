/*
 * Checks the blacklist service against a mocked store: how rows are split by kind, how changes
 * queue up, and what happens when reading or writing fails. Each test builds its own service,
 * whose constructor already starts a read, so the mocks have to be prepared before that.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { IBallDAO, StoredBlacklist } from '#/core/contract/blacklist_store.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { BlacklistService } from '#/member/service/blacklist_service.ts'

const { prospectUser, ballPubUser, ballPub } = BlacklistTargetType
const row = (targetType: BlacklistTargetType, targetId: number): StoredBlacklist => ({
  targetType,
  targetId,
  targetName: '',
  createTime: 0,
})

const dao = {
  getBlacklists: vi.fn<IBallDAO['getBlacklists']>(),
  insertBlacklist: vi.fn<IBallDAO['insertBlacklist']>(),
  deleteBlacklist: vi.fn<IBallDAO['deleteBlacklist']>(),
}
const ids = (service: BlacklistService, type = ballPub) => service.blacklists(type).value?.map(({ id }) => id)

beforeEach(() => {
  // Has to come before the next line, because it would also remove the rows set there. Afterwards
  // the insert and delete mocks return undefined, which counts as success.
  vi.resetAllMocks()
  dao.getBlacklists.mockResolvedValue([row(ballPub, 7), row(prospectUser, 11), row(ballPub, 9)])
})

test('each kind of target has a list, which is unknown until it is read', async () => {
  const service = new BlacklistService(dao)
  // The constructor's read has started but can't finish before the first await.
  expect(ids(service)).toBeUndefined()
  await service.load()
  expect([prospectUser, ballPubUser, ballPub].map((type) => ids(service, type))).toEqual([[11], [], [7, 9]])
})

test('a user who is blocked before the list has been read stays blocked, and stands once at its top', async () => {
  const service = new BlacklistService(dao)
  await Promise.all([
    service.addBlacklist(ballPub, { id: 5, name: 'a' }),
    service.addBlacklist(ballPub, { id: 9, name: 'b' }),
    service.removeBlacklist(ballPub, 7),
  ])
  // The changes run in call order on the stored 7, 9: first 5, 7, 9, then 9, 5, 7, and without 7
  // it is 9, 5.
  expect(ids(service)).toEqual([9, 5])
  expect(dao.deleteBlacklist).toHaveBeenCalledWith(7, ballPub)
})

test('a change that can’t be stored is taken back, but not the next change', async () => {
  const service = new BlacklistService(dao)
  dao.insertBlacklist.mockRejectedValueOnce(new Error('full'))
  const lost = service.addBlacklist(ballPub, { id: 5, name: 'a' })
  const kept = service.addBlacklist(ballPub, { id: 6, name: 'b' })
  await expect(lost).rejects.toThrow('full')
  await kept
  // The failed change goes from 7, 9 to 5, 7, 9 and back, and only then is 6 put on top.
  expect(ids(service)).toEqual([6, 7, 9])
})

test('a list that could not be read is read again, for its page and before a change', async () => {
  // Two failures are enough for three calls of load: the constructor and the first explicit call
  // share one read, and the second call starts another. The read before the change then succeeds.
  dao.getBlacklists.mockRejectedValueOnce(new Error('locked')).mockRejectedValueOnce(new Error('locked'))
  const service = new BlacklistService(dao)
  await expect(service.load()).rejects.toThrow('locked')
  await expect(service.load()).rejects.toThrow('locked')
  expect(ids(service)).toBeUndefined()
  await service.addBlacklist(ballPub, { id: 5, name: 'a' })
  expect(ids(service)).toEqual([5, 7, 9])
})
