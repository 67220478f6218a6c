import 'react'

declare module 'react' {
  /** Lets a view pass a value to its style sheet: `style={{ '--value': '40%' }}`. */
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined
  }
}
