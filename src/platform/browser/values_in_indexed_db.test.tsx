import { expect, test } from 'vitest'
import { valuesInIndexedDb } from '#/platform/browser/values_in_indexed_db.ts'

test('Changes made in one go are all there, the last of each key', async () => {
  const openTexts = () => valuesInIndexedDb<string>('test', 'texts')
  const texts = openTexts()
  const changes = [
    texts.write('a', '1'),
    texts.write('b', '1'),
    texts.remove('b'),
    ...Array.from({ length: 200 }, (_, index) => texts.write('a', String(index))),
  ]
  await changes[0]
  const late = texts.write('c', 'late')
  await Promise.all([...changes, late])
  const stored = await openTexts().readAll()
  expect(['a', 'b', 'c'].map((key) => stored.get(key))).toEqual(['199', undefined, 'late'])
})
