import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useWhenUnseen } from '#/ui/view/use_when_unseen.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import styles from './above_rows.module.css'

interface Props {
  /** Of the list below. */
  state: SeededSubject<EmptyState>
  /** Whether the children have something to show. */
  isReady: boolean
  children: ReactNode
}

/** Once there are rows to read, what comes late above them waits until its place is out of sight. */
export function AboveRows({ state, isReady, children }: Props) {
  const place = useRef<HTMLDivElement>(null)
  const hasRows = useSubject(state) instanceof HasContent
  // Another filter empties the list: whoever has tapped it taps the next one at the same place.
  const [hadRows, setHadRows] = useState(hasRows)
  if (hasRows && !hadRows) setHadRows(true)
  const isShown = useWhenUnseen(place, isReady, hadRows || isReady)
  useLayoutEffect(() => {
    if (!isShown) return
    // The rows stay where they are read. Not every browser and list does that by itself, and twice would be too much.
    const scroller = scrollerOf(place.current!)
    scroller.style.overflowAnchor = 'none'
    if (scroller.scrollTop > 0) scroller.scrollTop += place.current!.offsetHeight
    const frame = requestAnimationFrame(() => {
      scroller.style.overflowAnchor = ''
    })
    return () => cancelAnimationFrame(frame)
  }, [isShown])
  return (
    <div ref={place} className={styles.place}>
      {isShown && children}
    </div>
  )
}
