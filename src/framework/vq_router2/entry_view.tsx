import { memo, useEffect, useRef, useState } from 'react'
import type { ArrangedEntry } from '#/framework/vq_router2/arrange.ts'
import { EntryContent } from '#/framework/vq_router2/entry_content.tsx'
import { Layer } from '#/framework/vq_router2/layer.ts'
import type { StackEntry } from '#/framework/vq_router2/stack_entry.ts'
import { useReturnedFocus } from '#/framework/vq_router2/use_returned_focus.ts'
import { EntryContext, useRouter, VisibleContext } from '#/framework/vq_router2/use_router.ts'
import styles from './router_host.module.css'

export interface ShownEntry extends ArrangedEntry {
  /** Its position among all open pages and layers. The lowest has 0. */
  readonly height: number
  readonly isLeaving: boolean
  /** Whether it was open from the start and nothing has covered it yet. It then takes taps at once. */
  readonly isStill: boolean
}

type Props = ShownEntry & { onGone: (entry: StackEntry) => void }

/** The frame of a page or layer, with its movements and the dimmed or clear barrier below it. */
export const EntryView = memo(function EntryView(props: Props) {
  const { entry, isCovered, isBlocked, isUnseen, isLeaving, isStill, height, onGone } = props
  const router = useRouter()
  const frame = useRef<HTMLDivElement>(null)
  const [isGone, setIsGone] = useState(false)
  // A toast or a floating window comes and goes while the user does something else.
  const isAside = entry instanceof Layer && !entry.owner
  useReturnedFocus(frame, isLeaving && !isAside)
  useEffect(() => {
    if (!isLeaving) return
    // Only waits for transitions. Other animations, such as a spinner, may never end.
    const moves = frame
      .current!.getAnimations({ subtree: true })
      .filter((one) => one instanceof CSSTransition)
    void Promise.allSettled(moves.map((move) => move.finished)).then(() => setIsGone(true))
  }, [isLeaving])
  useEffect(() => {
    if (isGone) onGone(entry)
  }, [isGone, entry, onGone])

  const layer = entry instanceof Layer && !entry.isPage ? entry.options : undefined
  return (
    <EntryContext value={entry}>
      <VisibleContext value={!isCovered && !isLeaving}>
        <div
          ref={frame}
          className={layer ? styles.layer : styles.page}
          style={{ zIndex: height }}
          inert={isBlocked || isLeaving}
          data-covered={isCovered || undefined}
          data-unseen={isUnseen || undefined}
          data-leaving={isLeaving || undefined}
          data-still={isStill || undefined}
        >
          {layer && layer.barrier !== 'none' && !isUnseen && (
            <div
              className={styles.barrier}
              data-barrier={layer.barrier}
              onClick={() => layer.closedBy === 'any' && router.close(entry)}
            />
          )}
          {layer ? (
            <div className={styles.content} data-place={layer.place}>
              <EntryContent entry={entry} isGone={isGone} />
            </div>
          ) : (
            <EntryContent entry={entry} isGone={isGone} />
          )}
        </div>
      </VisibleContext>
    </EntryContext>
  )
})
