/*
 * Checks that choices outlast the objects that hold them, and that unusable stored values give way
 * to the initial one.
 */
import { expect, test } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'

const { full, half } = MatchStateKind

test('A choice is as it was left, and told once', () => {
  const phone = new Map<string, string>()
  // Each call acts as a new start of the app: the storage and the choices are new, and only what
  // was written to `phone` carries over.
  const open = () => {
    const storage = memoryStorage(phone)
    return {
      period: new KeptChoice(storage, 'period', full, MatchStateKind),
      isImportant: new KeptChoice(storage, 'isImportant', false),
    }
  }
  const { period, isImportant } = open()
  period.choose(full)
  // Choosing the current value returns early, so it is neither told nor stored.
  expect([period.chosen.count, phone.size]).toEqual([0, 0])
  period.choose(half)
  isImportant.choose(true)
  isImportant.choose(true)
  expect(isImportant.chosen.count).toBe(1)
  const later = open()
  expect([later.period.chosen.value, later.isImportant.chosen.value]).toEqual([half, true])
})

test('A stored value that no member has, or of another kind, is as if nothing were stored', () => {
  const storage = memoryStorage()
  // The number can be read, but no member has it, so the lookup leaves the initial value in force.
  storage.putInt('period', 7)
  storage.putString('isImportant', 'yes')
  expect(new KeptChoice(storage, 'period', half, MatchStateKind).chosen.value).toBe(half)
  expect(new KeptChoice(storage, 'isImportant', false).chosen.value).toBe(false)
})
