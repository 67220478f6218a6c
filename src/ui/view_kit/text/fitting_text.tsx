import { memo, type ReactNode } from 'react'
import styles from './fitting_text.module.css'

const widths = [
  [/[ .,:/\-'*()[\]]/, 0.35],
  [/%/, 0.95],
  [/[A-Z]/, 0.75],
  [/[\0-\u2e7f]/, 0.65],
] as const

let textScale: number | undefined

/** The factor by which the phone enlarges all texts, beyond the sizes in the style sheets. */
function measureTextScale(): number {
  const letter = document.createElement('span')
  letter.style.cssText = 'position: absolute; font-size: 100px; line-height: 1'
  letter.textContent = 'm'
  document.body.append(letter)
  const { height } = letter.getBoundingClientRect()
  letter.remove()
  return height / 100
}

/**
 * The width of a text divided by the font size in its style. It is estimated from the letters, because measuring would
 * be slow.
 */
export function emsOf(text: string): number {
  textScale ??= measureTextScale()
  const ems = [...text].reduce(
    (sum, letter) => sum + (widths.find(([letters]) => letters.test(letter))?.[1] ?? 1),
    0,
  )
  return ems * textScale
}

/** The largest font size at which the text fits into the width, but at most `size`. All in pixels. */
export const fittingSize = (text: string, width: number, size: number): number =>
  Math.min(size, Math.floor((10 * width) / emsOf(text)) / 10)

/** Names up to this width stay on one line. In multiples of the font size, before the phone enlarges the text. */
const shortName = 6.5

/**
 * Whether the text stays on one line, in smaller letters if need be: a single letter on a second line is hard to read.
 */
export const isForOneLine = (text: string): boolean => emsOf(text) <= shortName * textScale!

/** How wide a line must be for the text to fit on two lines, or on one if it is short. In multiples of the font size. */
function emsOfTwoLines(text: string): number {
  if (isForOneLine(text)) return emsOf(text)
  const parts = text.split(/(?<=[ \-\u2e80-\uffff])|(?=[\u2e80-\uffff])/).map(emsOf)
  let rest = emsOf(text)
  let least = rest
  let first = 0
  for (const part of parts) {
    first += part
    rest -= part
    least = Math.min(least, Math.max(first, rest))
  }
  return least
}

interface Props {
  children: ReactNode
  /** All letters of the children, if these are elements. */
  text?: string
  className?: string
  /** Makes the text take all the free room, not only as much as it needs. */
  isWide?: boolean
  /** Makes this text shrink more than its neighbours. It is cut off if even its smallest letters don't fit. */
  isYielding?: boolean
  /**
   * Lets the text take a second line before its letters get smaller. It is cut off if the smallest readable letters
   * don't fit.
   */
  hasTwoLines?: boolean
  color?: string
  /** The background of the text. */
  background?: string
}

/**
 * Only texts longer than this can be cut off. Shorter ones fit everywhere, and cutting off slows down a fast scroll. In
 * multiples of the font size.
 */
const mayBeCutOff = 12
const mayBeCutOffYielding = 2

/** A text in a row with others. Its letters get smaller if there isn't enough room. */
export const FittingText = memo(function FittingText({
  children,
  text = String(children),
  className = '',
  isWide,
  isYielding,
  hasTwoLines,
  color,
  background,
}: Props) {
  const ems = hasTwoLines ? emsOfTwoLines(text) : emsOf(text)
  const isLong = ems > (isYielding ? mayBeCutOffYielding : mayBeCutOff)
  return (
    <span
      className={`${styles.room} ${className}`}
      data-wide={isWide}
      data-yielding={isYielding}
      data-lines={hasTwoLines ? 2 : undefined}
      style={{ '--ems': ems, color, background }}
    >
      <span className={styles.text} data-long={isLong || undefined}>
        {children}
      </span>
    </span>
  )
})

/** A text up to this width fits into every cell of a table. In multiples of the font size. */
const fitsAnyCell = 2.6

/**
 * The text of a cell in a table. It only becomes a `FittingText` if it is long: most texts are short numbers, and
 * leaving them as they are halves the time to draw a table.
 */
export const fitted = (text: string, hasTwoLines = false): ReactNode =>
  emsOf(text) <= fitsAnyCell ? text : <FittingText hasTwoLines={hasTwoLines}>{text}</FittingText>
