import { type RefObject, useEffect, useEffectEvent, useReducer, useState } from 'react'
import { loadFails } from '#/ui/view_kit/refresh/load_fails.ts'
import { watchPull } from '#/ui/view_kit/refresh/pull_gesture.ts'
import { pulls } from '#/ui/view_kit/refresh/pulls.ts'

/** The state of the header. It is the name of the text that the header shows. */
export type RefreshPhase = 'pullToRefresh' | 'releaseToRefresh' | 'refreshing' | 'refreshed' | 'refreshFailed'

interface Parts {
  readonly scroller: RefObject<HTMLElement | null>
  readonly header: RefObject<HTMLElement | null>
  readonly content: RefObject<HTMLElement | null>
}

/** How far the user has to pull to refresh. The header has the same height. In pixels. */
const triggerDistance = 70
const outcomeShownMs = 1000
/** At first the content moves this part of the finger's way. Then it moves less and less. */
const give = 0.55

const rubberBand = (distance: number, room: number) => room * (1 - 1 / ((distance * give) / room + 1))

/**
 * Moves the content down with the finger and shows the header above it. If the finger lets go far enough down, the
 * content is refreshed.
 */
export function usePullToRefresh(parts: Parts, onRefresh?: () => unknown) {
  const [phase, setPhase] = useState<RefreshPhase>('pullToRefresh')
  const [pulledAt, setPulledAt] = useState(() => new Date())
  const [, redraw] = useReducer((count: number) => count + 1, 0)

  const refresh = useEffectEvent(async () => {
    setPhase('refreshing')
    pulls.next()
    const isFailed = await loadFails(onRefresh!)
    if (!isFailed) setPulledAt(new Date())
    setPhase(isFailed ? 'refreshFailed' : 'refreshed')
  })
  const isRefreshing = useEffectEvent(() => phase === 'refreshing')

  useEffect(() => {
    if (phase !== 'refreshed' && phase !== 'refreshFailed') return
    const timer = setTimeout(() => openGap(parts, 0), outcomeShownMs)
    return () => clearTimeout(timer)
  }, [phase, parts])

  const canPull = onRefresh !== undefined
  useEffect(() => {
    if (!canPull) return
    const scroller = parts.scroller.current!
    let gap = 0
    let pulled = 0
    let isScrolled = false
    return watchPull(scroller, {
      onPull(distance) {
        if (distance === 0) {
          gap = gapOf(parts)
          // The header shows the time of the last update. That may have changed since the header was drawn.
          redraw()
        }
        pulled = distance > 0 ? rubberBand(distance, scroller.clientHeight) : distance
        const top = gap + pulled
        openGap(parts, Math.max(0, top), true)
        // If the finger moves back up beyond its start, the content must scroll. The browser doesn't do that during a
        // pull.
        if (top < 0 || isScrolled) scroller.scrollTop = -top
        isScrolled = top < 0
        if (!isRefreshing()) setPhase(pulled < triggerDistance ? 'pullToRefresh' : 'releaseToRefresh')
      },
      onRelease() {
        const isTriggered = !isRefreshing() && pulled >= triggerDistance
        openGap(parts, isTriggered || isRefreshing() ? triggerDistance : 0)
        if (isTriggered) void refresh()
      },
    })
  }, [canPull, parts])

  return { phase, pulledAt }
}

/** Only uses transforms, so that the browser neither lays out nor paints the content again. */
function openGap({ header, content }: Parts, gap: number, isFollowing = false): void {
  const headerTop = gap < triggerDistance ? gap - triggerDistance : (gap - triggerDistance) / 2
  for (const [part, top] of [
    [content.current, gap],
    [header.current, headerTop],
  ] as const) {
    if (!part) continue
    part.style.transition = isFollowing ? 'none' : ''
    // At rest the transform is removed, because it would break fixed and sticky elements inside.
    part.style.transform = gap === 0 ? '' : `translate3d(0, ${top}px, 0)`
  }
}

/** The present height of the gap, even while it is closing. */
const gapOf = ({ content }: Parts) => new DOMMatrixReadOnly(getComputedStyle(content.current!).transform).m42
