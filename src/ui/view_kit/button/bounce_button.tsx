import { type ReactNode, useRef } from 'react'
import styles from './bounce_button.module.css'

const pulse: Keyframe[] = [
  { scale: 1, easing: 'ease-out' },
  { scale: 1.15, offset: 0.35, easing: 'ease-in-out' },
  { scale: 0.92, offset: 0.7, easing: 'ease-out' },
  { scale: 1 },
]

interface Props {
  children: ReactNode
  /** Called with the button, so that the caller can let something fly up from it. */
  onTap: (button: Element) => void
  /** The name for screen readers, if the button only shows a picture. */
  label?: string
}

/** A button that bounces when it is tapped. */
export function BounceButton({ children, onTap, label }: Props) {
  const running = useRef<Animation>(null)
  return (
    <button
      type="button"
      className={styles.bounce}
      aria-label={label}
      onClick={({ currentTarget: button }) => {
        running.current?.cancel()
        running.current = button.animate(pulse, 300)
        onTap(button)
      }}
    >
      {children}
    </button>
  )
}
