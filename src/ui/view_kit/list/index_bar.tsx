import { type PointerEvent, useRef } from 'react'
import styles from './index_bar.module.css'

export interface IndexBarItem {
  title: string
  section: number
}

interface Props {
  items: readonly IndexBarItem[]
  onJump: (section: number) => void
}

/**
 * A bar with the initials of a list's sections, at the right edge. A tap jumps to a section, and so does moving a
 * finger along the bar.
 */
export function IndexBar({ items, onJump }: Props) {
  const lastDragged = useRef<IndexBarItem>(undefined)

  const drag = (event: PointerEvent<HTMLElement>) => {
    if (event.buttons === 0) return
    // From now on the finger may leave the bar, and lifting it is no tap.
    event.currentTarget.setPointerCapture(event.pointerId)
    const { top, height } = event.currentTarget.getBoundingClientRect()
    const place = Math.floor(((event.clientY - top) / height) * items.length)
    const item = items[Math.min(Math.max(place, 0), items.length - 1)]!
    if (item === lastDragged.current) return
    lastDragged.current = item
    onJump(item.section)
  }

  return (
    <div className={styles.bar}>
      <div
        className={styles.cells}
        onPointerDown={() => {
          lastDragged.current = undefined
        }}
        onPointerMove={drag}
      >
        {items.map((item) => (
          <button
            key={item.section}
            type="button"
            className={styles.cell}
            onClick={() => onJump(item.section)}
          >
            {item.title}
          </button>
        ))}
      </div>
    </div>
  )
}
