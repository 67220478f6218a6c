import { type PointerEvent, useRef } from 'react'

/** The shortest swipe that turns the page, in pixels. */
const leastWay = 50
/**
 * How much longer the horizontal way must be than the vertical one. A finger that scrolls in a curve must not turn the
 * page.
 */
const leastSlant = 2

/** Turns the page when one finger swipes horizontally over an element. The element needs `touch-action: pan-y`. */
export function usePageSwipe(onSwipe: (isNext: boolean) => void) {
  const start = useRef<Pick<PointerEvent, 'pointerId' | 'clientX' | 'clientY'>>(undefined)
  const forget = () => {
    start.current = undefined
  }
  return {
    onPointerDown({ pointerType, isPrimary, pointerId, clientX, clientY }: PointerEvent) {
      start.current = pointerType === 'touch' && isPrimary ? { pointerId, clientX, clientY } : undefined
    },
    onPointerUp({ pointerId, clientX, clientY }: PointerEvent) {
      const from = start.current
      forget()
      if (from?.pointerId !== pointerId) return
      const way = from.clientX - clientX
      const isSideways = Math.abs(way) >= leastSlant * Math.abs(from.clientY - clientY)
      if (Math.abs(way) >= leastWay && isSideways) onSwipe(way > 0)
    },
    onPointerCancel: forget,
  }
}
