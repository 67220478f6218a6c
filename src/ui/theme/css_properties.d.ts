import 'react'

declare module 'react' {
  /** A view may hand a value to its style sheet: `style={{ '--value': '40%' }}`. */
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined
  }
}
