import { type PointerEvent, type ReactNode, type Ref, useEffect, useRef } from 'react'
import styles from './long_press_area.module.css'

const longPressMs = 500
/** If the finger moves further than this, it isn't a long press. In pixels. */
const longestWay = 10

interface Point {
  x: number
  y: number
}

interface Props {
  /** Called with the position of the finger on the screen. */
  onLongPress: (point: Point) => void
  children: ReactNode
  ref?: Ref<HTMLDivElement>
}

/** Reacts to a long press. A click with the right mouse button and the menu key of a keyboard count too. */
export function LongPressArea({ onLongPress, children, ref }: Props) {
  const press = useRef<Point & { timer: NodeJS.Timeout }>(undefined)
  const stop = () => {
    clearTimeout(press.current?.timer)
    press.current = undefined
  }
  useEffect(() => () => clearTimeout(press.current?.timer), [])

  const start = ({ isPrimary, button, clientX: x, clientY: y }: PointerEvent) => {
    stop()
    if (!isPrimary || button !== 0) return
    const timer = setTimeout(() => {
      swallowNextClick()
      onLongPress({ x, y })
    }, longPressMs)
    press.current = { x, y, timer }
  }

  return (
    <div
      ref={ref}
      className={styles.area}
      onPointerDown={start}
      onPointerMove={({ clientX, clientY }) => {
        const { x, y } = press.current ?? { x: clientX, y: clientY }
        if (Math.hypot(clientX - x, clientY - y) > longestWay) stop()
      }}
      onPointerUp={stop}
      onPointerCancel={stop}
      onContextMenu={(event) => {
        event.preventDefault()
        // Touch screens also send this event during a press. Then the timer handles it.
        if (!press.current) onLongPress({ x: event.clientX, y: event.clientY })
      }}
    >
      {children}
    </div>
  )
}

/** When the finger lifts after a long press, the browser fires a click. This ignores it. */
function swallowNextClick() {
  const swallow = (event: Event) => {
    event.preventDefault()
    event.stopPropagation()
  }
  addEventListener('click', swallow, { capture: true, once: true })
  addEventListener('pointerdown', () => removeEventListener('click', swallow, true), {
    capture: true,
    once: true,
  })
}
