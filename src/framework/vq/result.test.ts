/*
 * Checks how results look as log text and how thrown values become failures. Absent fields have to
 * print as null, while a falsy value such as 0 keeps its own text.
 */
import { expect, test } from 'vitest'
import { dataOrThrow, Failure, Success } from '#/framework/vq/result.ts'

test.each([
  [new Success(), 'Success{data: null, message: null}'],
  [new Success(0, 'Saved'), 'Success{data: 0, message: Saved}'],
  [
    new Failure({ message: 'Closed', error: new RangeError('x') }),
    'Failure{message: Closed, error: RangeError: x, stackTrace: null}',
  ],
])('is logged as %s', (result, text) => expect(String(result)).toBe(text))

test('a failure that was thrown comes back as it is, any other error inside a new one', () => {
  const failure = new Failure({ message: 'Closed' })
  expect(() => dataOrThrow(failure)).toThrow()
  expect(Failure.from(failure)).toBe(failure)
  // The new failure takes over the stack of the error but gets no message for the user.
  const error = new Error('boom')
  expect(Failure.from(error)).toEqual(new Failure({ error, stackTrace: error.stack }))
})
