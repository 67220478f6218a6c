/** Writes a number with at least one decimal place: 215 becomes "215.0". */
export const doubleText = (value: number): string => (Number.isInteger(value) ? value.toFixed(1) : `${value}`)

export const DoubleExt = {
  /**
   * Writes a number like "1,234.5", with no more decimal places than necessary and never as "-0". All languages of the
   * app use this form.
   */
  formatFromFractionDigits: (value: number, fractionDigits = 2): string =>
    value.toLocaleString('en', { maximumFractionDigits: fractionDigits, signDisplay: 'negative' }),
}

/** Writes a handicap as the lottery does: "+1.5", "-1" or "0". */
export const signedText = (value: number): string =>
  `${value > 0 ? '+' : ''}${DoubleExt.formatFromFractionDigits(value)}`

const amount = { maximumFractionDigits: 2, signDisplay: 'negative' } as const

/** Writes coins or money for users: "1,234.5". With `leastDigits` 2 it is "1,234.50". */
export const amountText = (value: number, leastDigits = 0): string =>
  value.toLocaleString('en', { ...amount, minimumFractionDigits: leastDigits })

/** Writes coins or money for the servers: "1234.5". */
export const wireAmount = (value: number): string =>
  value.toLocaleString('en', { ...amount, useGrouping: false })

/** Writes a share as a percentage: 0.571 becomes "57%", or "57.1%" with one digit. */
export const percentText = (share: number, digits = 0): string =>
  share.toLocaleString('en', { style: 'percent', maximumFractionDigits: digits, signDisplay: 'negative' })

/** Removes the rounding error of a float: 9.899999618530273 becomes 9.9. */
export const roundAmount = (value: number): number => Number(wireAmount(value))
