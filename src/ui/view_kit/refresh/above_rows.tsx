import { type ReactNode, useRef, useState } from 'react'
import { type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsLateContentShown } from '#/ui/view_kit/visibility/use_when_unseen.ts'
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
  const isShown = useIsLateContentShown(place, isReady, hadRows || isReady)
  return (
    <div ref={place} className={styles.place}>
      {isShown && children}
    </div>
  )
}
