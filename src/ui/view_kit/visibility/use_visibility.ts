import { type RefObject, useEffect, useEffectEvent } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

/** A view counts as seen if it was completely in sight for this long. */
const seenAfterMs = 5000
/** Because of rounding, some views never reach 100 percent. */
const fullyVisible = 0.99

interface VisibilityListeners {
  /** Called once each time the view has been completely in sight for five seconds. */
  onFullyVisibleAfterDelay?(): void
  /** The visible part of the view, from 0 to 1. */
  onVisibleFractionChanged?(fraction: number): void
}

/** Watches how much of the element is on the screen. A new `key` starts the watch again. */
export function useVisibility(
  element: RefObject<Element | null>,
  listeners: VisibilityListeners,
  key?: unknown,
): void {
  const isPageVisible = useIsPageVisible()
  const tellFraction = useEffectEvent((fraction: number) => listeners.onVisibleFractionChanged?.(fraction))
  const tellSeen = useEffectEvent(() => listeners.onFullyVisibleAfterDelay?.())

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `key` starts the watch again.
  useEffect(() => {
    if (!isPageVisible) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const observer = new IntersectionObserver(
      (changes) => {
        const { intersectionRatio } = changes.at(-1)!
        const fraction = intersectionRatio < fullyVisible ? intersectionRatio : 1
        tellFraction(fraction)
        if (fraction === 1) timer ??= setTimeout(() => tellSeen(), seenAfterMs)
        else {
          clearTimeout(timer)
          timer = undefined
        }
      },
      { threshold: [0, 0.25, 0.5, 0.75, fullyVisible] },
    )
    observer.observe(element.current!)
    return () => {
      observer.disconnect()
      clearTimeout(timer)
      tellFraction(0)
    }
  }, [isPageVisible, element, key])
}
