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
  /** Gets the button, for what flies up from it. */
  onTap: (button: Element) => void
  /** Names a picture without words. */
  label?: string
}

/** Springs when tapped. */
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
