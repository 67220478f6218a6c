import styles from './fitting_text.module.css'

const widths = [
  [/[ .,:/\-'*()[\]]/, 0.35],
  [/[A-Z]/, 0.75],
  [/[\0-\u2e7f]/, 0.65],
] as const

/** How wide a text is, in multiples of its font size: near enough, and nothing has to be measured. */
const emsOf = (text: string): number =>
  [...text].reduce((ems, letter) => ems + (widths.find(([letters]) => letters.test(letter))?.[1] ?? 1), 0)

/** The font size, at most `size`, at which the text fits into the width; all in pixels. */
export const fittingSize = (text: string, width: number, size: number): number =>
  Math.min(size, Math.floor((10 * width) / emsOf(text)) / 10)

interface Props {
  children: string
  className?: string
  /** Takes all that its neighbours leave, not only what it needs. */
  isWide?: boolean
  /** Behind the text. */
  background?: string
}

/** A line in a row of others that shrinks where it has too little room. */
export const FittingText = ({ children, className = '', isWide, background }: Props) => (
  <span
    className={`${styles.room} ${className}`}
    data-wide={isWide}
    style={{ '--ems': emsOf(children), background }}
  >
    <span className={styles.text}>{children}</span>
  </span>
)
