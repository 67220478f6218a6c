/*
 * Checks `enumLookup` with both kinds of enumeration, as only the numeric kind also holds its
 * members' names as values at run time.
 */
import { expect, test } from 'vitest'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'

enum Side {
  HOME = 1,
  AWAY = 2,
}
enum Kind {
  CUP = 'cup',
}

test('finds a member by its value, never by its name', () => {
  const sideOf = enumLookup<Side>(Side)
  const kindOf = enumLookup<Kind>(Kind)
  // The string '2' finds nothing, because values are compared without conversion.
  expect([2, '2', 'AWAY', undefined].map(sideOf)).toEqual([Side.AWAY, undefined, undefined, undefined])
  expect(['cup', 'CUP'].map(kindOf)).toEqual([Kind.CUP, undefined])
})
