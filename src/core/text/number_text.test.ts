/*
 * Checks how numbers are written for users and for the servers, including rounding, grouping and
 * the missing sign of a negative zero.
 */
import { expect, test } from 'vitest'
import { amountText, DoubleExt, roundAmount, wireAmount } from '#/core/text/number_text.ts'

test.each([
  [2.5, undefined, '2.5'],
  [1234.567, undefined, '1,234.57'],
  [3, 1, '3'],
  [-0.001, undefined, '0'],
])('%d with %s digits is written as %s', (value, digits, written) => {
  expect(DoubleExt.formatFromFractionDigits(value, digits)).toBe(written)
})

// The row 1.005 matters because its float lies slightly below that value, and toFixed(2) would
// give "1.00".
test.each([
  [1200, '1,200', '1,200.00', '1200'],
  [12.5, '12.5', '12.50', '12.5'],
  [1.005, '1.01', '1.01', '1.01'],
  [9.999, '10', '10.00', '10'],
  [-1234.567, '-1,234.57', '-1,234.57', '-1234.57'],
  [-0.001, '0', '0.00', '0'],
])('the amount %d reads %s or %s, and is sent as %s', (value, text, exact, sent) => {
  expect([amountText(value), amountText(value, 2), wireAmount(value)]).toEqual([text, exact, sent])
})

// A 32-bit float holds 9.9 as 9.899999618530273, which two decimal places bring back to 9.9.
test('the rounding error of a float disappears from an amount', () => {
  expect(roundAmount(Math.fround(9.9))).toBe(9.9)
})
