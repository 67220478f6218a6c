import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useWhenUnseen } from '#/ui/view/use_when_unseen.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import styles from './above_rows.module.css'

interface Props {
  /** The state of the list below. */
  state: SeededSubject<EmptyState>
  /** Whether the children have anything to show. */
  isReady: boolean
  children: ReactNode
}

/**
 * Content above the rows of a list. If it comes when there are rows already, it waits until its place is out of sight,
 * so that it doesn't push the rows down.
 */
export function AboveRows({ state, isReady, children }: Props) {
  const place = useRef<HTMLDivElement>(null)
  const hasRows = useSubject(state) instanceof HasContent
  // Remembers that there were rows. Choosing another filter empties the list, and the user may tap the next filter at
  // the same place.
  const [hadRows, setHadRows] = useState(hasRows)
  if (hasRows && !hadRows) setHadRows(true)
  const isShown = useWhenUnseen(place, isReady, hadRows || isReady)
  useLayoutEffect(() => {
    if (!isShown) return
    // Keeps the rows at their place on the screen. Some browsers do this by themselves, but not for every list. So that
    // is switched off, or the rows would move twice.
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
