/**
 * Gives a function that writes numbers, with one form for each number of decimal places. All languages of the app write
 * numbers like "1,234.5", and never as "-0". Each form is kept, because making one takes longer than writing with it.
 */
function writerOf(formOf: (digits: number) => Intl.NumberFormatOptions) {
  const forms: Intl.NumberFormat[] = []
  return (value: number, digits: number): string => {
    forms[digits] ??= new Intl.NumberFormat('en', { signDisplay: 'negative', ...formOf(digits) })
    return forms[digits].format(value)
  }
}

const writeRounded = writerOf((maximumFractionDigits) => ({ maximumFractionDigits }))
const writeAmount = writerOf((leastDigits) => ({
  minimumFractionDigits: leastDigits,
  maximumFractionDigits: 2,
}))
const writeWireAmount = writerOf((maximumFractionDigits) => ({ maximumFractionDigits, useGrouping: false }))
const writePercentage = writerOf((maximumFractionDigits) => ({ style: 'percent', maximumFractionDigits }))

/** Writes a number with at least one decimal place: 215 becomes "215.0". */
export const doubleText = (value: number): string => (Number.isInteger(value) ? value.toFixed(1) : `${value}`)

export const DoubleExt = {
  /** Writes a number with no more decimal places than necessary. */
  formatFromFractionDigits: (value: number, fractionDigits = 2): string =>
    writeRounded(value, fractionDigits),
}

/** Writes a handicap as the lottery does: "+1.5", "-1" or "0". */
export const signedText = (value: number): string =>
  `${value > 0 ? '+' : ''}${DoubleExt.formatFromFractionDigits(value)}`

/** Writes coins or money for users: "1,234.5". With `leastDigits` 2 it is "1,234.50". */
export const amountText = (value: number, leastDigits = 0): string => writeAmount(value, leastDigits)

/** Writes coins or money for the servers: "1234.5". */
export const wireAmount = (value: number): string => writeWireAmount(value, 2)

/** Writes a share as a percentage: 0.571 becomes "57%", or "57.1%" with one digit. */
export const percentText = (share: number, digits = 0): string => writePercentage(share, digits)

/** Removes the rounding error of a float: 9.899999618530273 becomes 9.9. */
export const roundAmount = (value: number): number => Number(wireAmount(value))
