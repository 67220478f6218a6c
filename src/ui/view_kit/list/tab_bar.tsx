import { type Key, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useListen } from '#/framework/vq/use_listen.ts'
import { scrollAfterTap } from '#/ui/view_kit/list/scroll_after_tap.ts'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './tab_bar.module.css'

interface Props<K extends Key> {
  tabs: Tabs<K>
  titleBuilder: (key: K) => ReactNode
  /**
   * With 'fill' the tabs share the width, with 'start' they are as wide as their titles. In both cases the bar scrolls
   * if there are too many.
   */
  align?: 'fill' | 'start'
  className?: string
}

/** The titles of the tabs. The line below the chosen title follows the finger while the user swipes the pages. */
export function TabBar<K extends Key>({ tabs, titleBuilder, align = 'fill', className = '' }: Props<K>) {
  const { keys, value, onChanged, drag, id } = tabs
  const bar = useRef<HTMLDivElement>(null)
  const line = useRef<HTMLSpanElement>(null)
  const drawnLine = useRef<Span>(undefined)
  const [near, setNear] = useState({ value, key: value })
  if (near.value !== value) setNear({ value, key: value })

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the line has moved to another title.
  useLayoutEffect(() => {
    if (!line.current) return
    const title = spanOf(line.current.parentElement!)
    const left = title.left + (title.width - bar.current!.clientWidth) / 2
    const before = drawnLine.current
    drawnLine.current = title
    if (!before) {
      bar.current!.scrollTo({ left })
      return
    }
    const transform = [transformTo(before, title), 'none']
    line.current.animate({ transform }, { duration: 200, easing: 'ease-out' })
    // After a swipe, the line is there already.
    if (Math.abs(before.left - title.left) >= 1) return scrollAfterTap(bar.current!, left)
    bar.current!.scrollTo({ left, behavior: 'smooth' })
  }, [value])

  useListen(drag, (position) => {
    const titleAt = (index: number) =>
      spanOf(bar.current!.children[Math.min(Math.max(index, 0), keys.length - 1)]!.firstElementChild!)
    const [left, right] = [titleAt(Math.floor(position)), titleAt(Math.ceil(position))]
    const part = position - Math.floor(position)
    drawnLine.current = {
      left: left.left + (right.left - left.left) * part,
      width: left.width + (right.width - left.width) * part,
    }
    if (line.current) {
      line.current.style.transform = transformTo(drawnLine.current, spanOf(line.current.parentElement!))
    }
    const key = keys[Math.round(position)] ?? value
    if (key !== near.key) setNear({ value, key })
  })

  return (
    <div ref={bar} role="tablist" className={`${styles.bar} ${className}`} data-align={align}>
      {keys.map((key) => (
        <button
          key={key}
          type="button"
          role="tab"
          id={`${id}${key}`}
          className={styles.tab}
          aria-selected={key === value}
          data-near={key === near.key || undefined}
          onClick={() => onChanged(key)}
        >
          <span className={styles.title}>
            {titleBuilder(key)}
            {key === value && <span ref={line} className={styles.line} />}
          </span>
        </button>
      ))}
    </div>
  )
}

interface Span {
  left: number
  width: number
}

const spanOf = (title: Element): Span => {
  const { offsetLeft, offsetWidth } = title as HTMLElement
  return { left: offsetLeft, width: offsetWidth }
}

/** The transform that makes the line below `title` cover the other span. */
const transformTo = (span: Span, title: Span) =>
  `translateX(${span.left - title.left}px) scaleX(${span.width / title.width})`
