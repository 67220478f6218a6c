/*
 * Runs DbContext on a database in memory, through a failed upgrade, a file from a newer app and a
 * damaged file. In the first two tests, a second context for the same file name plays the next
 * start of the app.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { IToastService } from '#/core/contract/toast_service.ts'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { replaceSide } from '#/platform/port.ts'

const v1 = `CREATE TABLE note (text); INSERT INTO note VALUES ('kept');`
const v2 = 'ALTER TABLE note ADD COLUMN time;'
const readNotes = [{ sql: 'SELECT * FROM note' }]

// The tests share the name a.db, so each one needs a database side of its own.
beforeEach(async () => replaceSide(database, await databaseInMemory()))

test('a failed upgrade reaches the caller, loses nothing and is tried again', async () => {
  await new DbContext('a.db', [v1]).run([])
  const upgrades = [v1, v2, 'ALTER TABLE missing ADD COLUMN name;']
  const context = new DbContext('a.db', upgrades)
  await expect(context.run(readNotes)).rejects.toThrow('missing')
  // Asks the database directly, because another operation of the context would try the upgrade
  // again. Version 1 and the absent time column show that the second step was undone together with
  // the failing third one.
  expect(await database.run('a.db', [...readNotes, { sql: 'PRAGMA user_version' }])).toEqual([
    [{ text: 'kept' }],
    [{ user_version: 1 }],
  ])
  // The context holds this same array, so its next opening runs the corrected step.
  upgrades[2] = 'ALTER TABLE note ADD COLUMN name;'
  expect(await context.run(readNotes)).toEqual([[{ text: 'kept', time: null, name: null }]])
})

test('a file that a newer app has written stays as it is', async () => {
  await new DbContext('a.db', [v1, v2]).run([])
  // This context knows one step, but the file has had two. Nothing is run, and the version stays
  // 2.
  const [notes, version] = await new DbContext('a.db', [v1]).run([
    ...readNotes,
    { sql: 'PRAGMA user_version' },
  ])
  expect(notes).toEqual([{ text: 'kept', time: null }])
  expect(version).toEqual([{ user_version: 2 }])
})

test('a damaged file is replaced by a new one, and the user is told once', async () => {
  const show = vi.fn()
  const container = new InjectorObjectContainer()
  container.registerSingleton(IToastService, () => ({ show }))
  Ioc.use(container)
  const emptied = vi.fn()
  for (const name of ['a.db', 'b.db']) {
    const context = new DbContext(name, [v1, v2])
    context.emptied.subscribe(() => emptied(name))
    await context.run([{ sql: "INSERT INTO note (text) VALUES ('lost')" }])
    // Points every table to a page that doesn't exist. The reset makes SQLite load the changed
    // schema, so the next read finds the damage.
    await context.run([
      { sql: 'PRAGMA writable_schema = ON' },
      { sql: 'UPDATE sqlite_schema SET rootpage = 9999' },
      { sql: 'PRAGMA writable_schema = RESET' },
    ])
    // Both reads meet the same damage, but only one may replace the file and report it. The other
    // must join the new opening.
    const [notes, again] = await Promise.all([context.run(readNotes), context.run(readNotes)])
    expect(notes).toEqual([[{ text: 'kept', time: null }]])
    expect(again).toEqual(notes)
  }
  expect(emptied.mock.calls).toEqual([['a.db'], ['b.db']])
  expect(show).toHaveBeenCalledOnce()
})
