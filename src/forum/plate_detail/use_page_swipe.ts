import { type PointerEvent, useRef } from 'react'

/** In pixels. */
const LEAST_WAY = 50
/** Of the way sideways to the way up or down: who scrolls in a curve stays. */
const LEAST_SLANT = 2

/** For an element with `touch-action: pan-y`: one finger that moves sideways over it turns the page. */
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
      const isSideways = Math.abs(way) >= LEAST_SLANT * Math.abs(from.clientY - clientY)
      if (Math.abs(way) >= LEAST_WAY && isSideways) onSwipe(way > 0)
    },
    onPointerCancel: forget,
  }
}
