import { type RefObject, useContext, useEffect, useState } from 'react'
import { ScrollerContext, scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

const waiting: (() => void)[] = []

/** One in each frame: what comes near at once would hold up the finger if it were built at once. */
function buildInTurn(build: () => void): void {
  if (waiting.push(build) === 1) requestAnimationFrame(buildNext)
}

function buildNext(): void {
  waiting[0]!()
  waiting.shift()
  if (waiting.length > 0) requestAnimationFrame(buildNext)
}

/** True from the moment when the element comes within a screen of what its scroller shows. */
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
