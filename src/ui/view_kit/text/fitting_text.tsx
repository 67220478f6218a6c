import { memo, type ReactNode } from 'react'
import styles from './fitting_text.module.css'

const widths = [
  [/[ .,:/\-'*()[\]]/, 0.35],
  [/%/, 0.95],
  [/[A-Z]/, 0.75],
  [/[\0-\u2e7f]/, 0.65],
] as const

let textScale: number | undefined

/** By how much the phone enlarges all text, whatever size a style asks for. */
function measureTextScale(): number {
  const letter = document.createElement('span')
  letter.style.cssText = 'position: absolute; font-size: 100px; line-height: 1'
  letter.textContent = 'm'
  document.body.append(letter)
  const { height } = letter.getBoundingClientRect()
  letter.remove()
  return height / 100
}

/** How wide a text is, in multiples of the font size that its style asks for: near enough, without measuring it. */
export function emsOf(text: string): number {
  textScale ??= measureTextScale()
  const ems = [...text].reduce(
    (sum, letter) => sum + (widths.find(([letters]) => letters.test(letter))?.[1] ?? 1),
    0,
  )
  return ems * textScale
}

/** The font size, at most `size`, at which the text fits into the width; all in pixels. */
export const fittingSize = (text: string, width: number, size: number): number =>
  Math.min(size, Math.floor((10 * width) / emsOf(text)) / 10)

/** How wide a line must be for the text to fit on two. */
function emsOfTwoLines(text: string): number {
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
  children: string
  className?: string
  /** Takes all that its neighbours leave, not only what it needs. */
  isWide?: boolean
  /** Gives way before its neighbours do, and is cut off where even its smallest letters don't fit. */
  isYielding?: boolean
  /** Takes a second line before it shrinks, and is cut off where its smallest readable letters don't fit. */
  hasTwoLines?: boolean
  color?: string
  /** Behind the text. */
  background?: string
}

/** In multiples of the font size: a shorter text fits everywhere, and cutting off costs a fast scroll time. */
const mayBeCutOff = 12
const mayBeCutOffYielding = 2

/** A text in a row of others that shrinks where it has too little room. */
export const FittingText = memo(function FittingText({
  children,
  className = '',
  isWide,
  isYielding,
  hasTwoLines,
  color,
  background,
}: Props) {
  const ems = hasTwoLines ? emsOfTwoLines(children) : emsOf(children)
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

/** In multiples of the font size. A narrower cell would show nothing of use. */
const fitsAnyCell = 2.6

/** A text for a cell of a table. Most are short figures, which need no measuring: that halves the time of a table. */
export const fitted = (text: string, hasTwoLines = false): ReactNode =>
  emsOf(text) <= fitsAnyCell ? text : <FittingText hasTwoLines={hasTwoLines}>{text}</FittingText>
