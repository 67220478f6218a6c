/*
 * Runs the block list's DAO on a database in memory, set up through `addBallDbService`. Each row's
 * name is its creation time, so the list of names shows both which rows survived and how they are
 * sorted.
 */
import { expect, test } from 'vitest'
import { IBallDAO } from '#/core/contract/blacklist_store.ts'
import { addBallDbService } from '#/core/db/ball_db_service.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer } from '#/framework/vq/object_container.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { replaceSide } from '#/platform/port.ts'

test('the block list has each target once, newest first, and leaves the rows of users alone', async () => {
  replaceSide(database, await databaseInMemory())
  const container = new InjectorObjectContainer()
  container.registerSingleton(ILogger, () => ({ d() {}, e() {} }))
  addBallDbService(container)
  const dao = container.getRequired(IBallDAO)
  const block = (
    targetId: number,
    targetType: BlacklistTargetType,
    createTime: number,
    loginUserId?: number,
  ) => dao.insertBlacklist({ targetId, targetType, targetName: `${createTime}`, createTime, loginUserId })
  const names = async () => (await dao.getBlacklists()).map(({ targetName }) => targetName)

  await block(1, BlacklistTargetType.ballPub, 100)
  await block(1, BlacklistTargetType.ballPubUser, 200)
  // Same target and type as the first row, but owned by user 7. It neither replaces that row nor
  // appears in the list.
  await block(1, BlacklistTargetType.ballPub, 150, 7)
  expect(await names()).toEqual(['200', '100'])
  // Replaces the row of 100, so that 300 now leads and 200 follows.
  await block(1, BlacklistTargetType.ballPub, 300)
  expect(await names()).toEqual(['300', '200'])

  await dao.deleteBlacklist(1, BlacklistTargetType.ballPub)
  // Deleting a target that was never blocked must pass without an error.
  await dao.deleteBlacklist(99, BlacklistTargetType.ballPub)
  expect(await names()).toEqual(['200'])
  // Reads the table directly, because the DAO hides the row of user 7.
  const [rows] = await database.run('kairon.db', [{ sql: 'SELECT loginUserId FROM blacklist' }])
  expect(rows).toEqual([{ loginUserId: null }, { loginUserId: 7 }])
})
