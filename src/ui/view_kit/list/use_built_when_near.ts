import { type RefObject, useContext, useEffect, useState } from 'react'
import { ScrollerContext, scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

const waiting: (() => void)[] = []

/** Builds one thing in each frame. Building everything at once would make the list stop under the finger. */
function buildInTurn(build: () => void): void {
  if (waiting.push(build) === 1) requestAnimationFrame(buildNext)
}

function buildNext(): void {
  waiting[0]!()
  waiting.shift()
  if (waiting.length > 0) requestAnimationFrame(buildNext)
}

/** Returns true as soon as the element is at most one screen away from the visible part of its scroller. */
export function useBuiltWhenNear(element: RefObject<Element | null>, isBuiltAtOnce: boolean): boolean {
  const [isBuilt, setIsBuilt] = useState(isBuiltAtOnce)
  const scroller = useContext(ScrollerContext)
  useEffect(() => {
    const place = element.current
    if (isBuilt || !place) return
    const observer = new IntersectionObserver(
      (changes) => {
        if (!changes.some(({ isIntersecting }) => isIntersecting)) return
        observer.disconnect()
        buildInTurn(() => setIsBuilt(true))
      },
      { root: scroller?.current ?? scrollerOf(place), rootMargin: '100% 0px' },
    )
    observer.observe(place)
    return () => observer.disconnect()
  }, [element, isBuilt, scroller])
  return isBuilt
}
