/*
 * Runs a repository on a database in memory and compares the ids that its writes return with the
 * events that listeners get.
 */
import { expect, test, vi } from 'vitest'
import { DbContext } from '#/core/sqlite/db_context.ts'
import { Repository } from '#/core/sqlite/repository.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { replaceSide } from '#/platform/port.ts'

test('a write says what it has written, and tells the listeners once it is done', async () => {
  replaceSide(database, await databaseInMemory())
  const context = new DbContext('a.db', ['CREATE TABLE note (id INTEGER PRIMARY KEY, text TEXT NOT NULL)'])
  const notes = new Repository<{ id?: number; text: string }>(
    context,
    { d: vi.fn(), e: vi.fn() },
    { name: 'note', columns: { id: 'integer?', text: 'text' } },
  )
  const events: string[] = []
  context.events.subscribe((event) => events.push(`${event}`))
  expect(await notes.insert({ text: 'a' })).toBe(1)
  // Row 1 exists already. The entity without an id gets 6, one more than the highest id, and the
  // last entity replaces row 1.
  expect(await notes.batchInsert([{ id: 5, text: 'b' }, { text: 'c' }, { id: 1, text: 'd' }])).toEqual([
    5, 6, 1,
  ])
  // The column is NOT NULL, so the write fails before its event is sent, and no event below has id
  // 7.
  await expect(notes.insert({ id: 7, text: null as never })).rejects.toThrow()
  // There is no row 99, so the count is 2 and not 3.
  expect(await notes.deleteByIds([1, 6, 99])).toBe(2)
  expect(await notes.batchInsert([])).toEqual([])
  await Promise.resolve()
  // Events carry only ids that the entities brought along, so 6 is absent from the second one. The
  // empty batch sends an event too.
  expect(events).toEqual([
    'DbEvent{operationType: DbOperationType.insert, table: Note, ids: null}',
    'DbEvent{operationType: DbOperationType.insert, table: Note, ids: [5, 1]}',
    'DbEvent{operationType: DbOperationType.delete, table: Note, ids: null}',
    'DbEvent{operationType: DbOperationType.insert, table: Note, ids: null}',
  ])
})
