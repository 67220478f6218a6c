/** With at least one digit behind the point: 215 is "215.0". */
export const doubleText = (value: number): string => (Number.isInteger(value) ? value.toFixed(1) : `${value}`)

export const DoubleExt = {
  /** "1,234.5": no more digits than it needs, and never "-0". All languages of the app write numbers like this. */
  formatFromFractionDigits: (value: number, fractionDigits = 2): string =>
    value.toLocaleString('en', { maximumFractionDigits: fractionDigits, signDisplay: 'negative' }),
}

/** A handicap as the lottery writes it: "+1.5", "-1" or "0". */
export const signedText = (value: number): string =>
  `${value > 0 ? '+' : ''}${DoubleExt.formatFromFractionDigits(value)}`

const amount = { maximumFractionDigits: 2, signDisplay: 'negative' } as const

/** Coins or money for people: "1,234.5", or "1,234.50" with at least two digits. */
export const amountText = (value: number, leastDigits = 0): string =>
  value.toLocaleString('en', { ...amount, minimumFractionDigits: leastDigits })

/** Coins or money for servers: "1234.5". */
export const wireAmount = (value: number): string =>
  value.toLocaleString('en', { ...amount, useGrouping: false })

/** A share for people: 0.571 is "57%", or "57.1%" with one digit. */
export const percentText = (share: number, digits = 0): string =>
  share.toLocaleString('en', { style: 'percent', maximumFractionDigits: digits, signDisplay: 'negative' })

/** Takes away what a float adds to an amount: 9.899999618530273 is 9.9. */
export const roundAmount = (value: number): number => Number(wireAmount(value))
