import { beforeEach, expect, test } from 'vitest'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { replaceSide } from '#/platform/port.ts'

const v1 = `CREATE TABLE note (text); INSERT INTO note VALUES ('kept');`
const v2 = 'ALTER TABLE note ADD COLUMN time;'
const readNotes = [{ sql: 'SELECT * FROM note' }]

beforeEach(async () => replaceSide(database, await databaseInMemory()))

test('a failed upgrade reaches the caller, loses nothing and is tried again', async () => {
  await new DbContext('a.db', [v1]).run([])
  const upgrades = [v1, v2, 'ALTER TABLE missing ADD COLUMN name;']
  const context = new DbContext('a.db', upgrades)
  await expect(context.run(readNotes)).rejects.toThrow('missing')
  expect(await database.run('a.db', [...readNotes, { sql: 'PRAGMA user_version' }])).toEqual([
    [{ text: 'kept' }],
    [{ user_version: 1 }],
  ])
  upgrades[2] = 'ALTER TABLE note ADD COLUMN name;'
  expect(await context.run(readNotes)).toEqual([[{ text: 'kept', time: null, name: null }]])
})

test('a file that a newer app has written stays as it is', async () => {
  await new DbContext('a.db', [v1, v2]).run([])
  const [notes, version] = await new DbContext('a.db', [v1]).run([
    ...readNotes,
    { sql: 'PRAGMA user_version' },
  ])
  expect(notes).toEqual([{ text: 'kept', time: null }])
  expect(version).toEqual([{ user_version: 2 }])
})
