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
