/*
 * Checks that overlapping changes take effect in the order of their calls, reading them back
 * through a second instance.
 */
import { expect, test } from 'vitest'
import { textsInIndexedDb } from '#/platform/browser/texts_in_indexed_db.ts'

test('Changes made in one go are all there, the last of each key', async () => {
  const texts = textsInIndexedDb()
  const changes = [
    texts.write('a', '1'),
    texts.write('b', '1'),
    texts.remove('b'),
    ...Array.from({ length: 200 }, (_, index) => texts.write('a', String(index))),
  ]
  await changes[0]
  const late = texts.write('c', 'late')
  await Promise.all([...changes, late])
  const stored = await textsInIndexedDb().readAll()
  // The index runs from 0 to 199, so the last write of "a" is "199".
  expect(['a', 'b', 'c'].map((key) => stored.get(key))).toEqual(['199', undefined, 'late'])
})
