import { expect, test } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { MatchMemory } from '#/match_detail/header/match_memory.ts'

test('Keeps the latest 100 matches in the order of their choices, whatever their numbers are', () => {
  const storage = memoryStorage()
  const memory = new MatchMemory(storage, 'rooms')
  for (let id = 200; id > 100; id--) memory.put(id, `room ${id}`)
  memory.put(200, 'a "new":"one"')
  memory.put(5, 'newest')
  expect(memory.get(199)).toBeUndefined()
  expect([memory.get(200), memory.get(198), memory.get(5)]).toEqual(['a "new":"one"', 'room 198', 'newest'])
  const text = storage.getString('rooms')!
  expect(text).toMatch(/^\{"198":"room 198",.*,"200":"a \\"new\\":\\"one\\"","5":"newest"\}$/)
  expect(Object.keys(JSON.parse(text))).toHaveLength(100)
})
