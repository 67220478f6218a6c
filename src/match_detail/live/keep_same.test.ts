/*
 * Checks which objects survive when new data is merged with old. `toBe` tests for the same object,
 * `toEqual` only for equal contents.
 */
import { expect, test } from 'vitest'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { keepSame, publishNews } from '#/match_detail/live/keep_same.ts'

/**
 * Fresh objects on each call, because `keepSame` changes its second argument. NaN counts as
 * unchanged only because the comparison uses `Object.is`.
 */
const rows = () => [
  { name: 'shots', sides: [3, Number.NaN] },
  { name: 'corners', sides: [1, 2] },
]

test('Only what differs is new', () => {
  const before = rows()
  expect(keepSame(before, rows())).toBe(before)

  const now = rows()
  now[1]!.sides[0] = 5
  const kept = keepSame(before, now)
  expect(kept).toEqual([before[0], { name: 'corners', sides: [5, 2] }])
  expect(kept[0]).toBe(before[0])
})

test.each([
  [[1, 2], [1]],
  [[], {}],
  [{ a: undefined }, { b: undefined }],
  [{ a: 1 }, { a: 1, b: undefined }],
  [new Date(1), new Date(2)],
  [null, {}],
])('%o is not %o', (before, now) => {
  expect(keepSame(before, now)).toBe(now)
})

test('A value that says nothing new is not told', () => {
  const subject = new ValueSubject<unknown>()
  // Told although the subject's value is undefined already, because it has had none yet. The first
  // rows are the second news, their repetition is none.
  publishNews(subject, undefined)
  publishNews(subject, rows())
  publishNews(subject, rows())
  expect(subject.count).toBe(2)
})
