import { type RefObject, useEffect, useEffectEvent } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

/** How long a view has to be there in full to count as seen. */
const SEEN_AFTER_MS = 5000
/** Rounding keeps some views from ever showing 100 percent. */
const FULL = 0.99

interface VisibilityListeners {
  /** Once each time that the view has been in full sight for five seconds. */
  onFullyVisibleAfterDelay?(): void
  /** From 0 to 1, where 1 is full sight. */
  onVisibleFractionChanged?(fraction: number): void
}

/** Watches how much of the element is on screen. Another `key` starts a new watch. */
export function useVisibility(
  element: RefObject<Element | null>,
  listeners: VisibilityListeners,
  key?: unknown,
): void {
  const isPageVisible = useIsPageVisible()
  const tellFraction = useEffectEvent((fraction: number) => listeners.onVisibleFractionChanged?.(fraction))
  const tellSeen = useEffectEvent(() => listeners.onFullyVisibleAfterDelay?.())

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key is there to start anew.
  useEffect(() => {
    if (!isPageVisible) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const observer = new IntersectionObserver(
      (changes) => {
        const { intersectionRatio } = changes.at(-1)!
        const fraction = intersectionRatio < FULL ? intersectionRatio : 1
        tellFraction(fraction)
        if (fraction === 1) timer ??= setTimeout(() => tellSeen(), SEEN_AFTER_MS)
        else {
          clearTimeout(timer)
          timer = undefined
        }
      },
      { threshold: [0, 0.25, 0.5, 0.75, FULL] },
    )
    observer.observe(element.current!)
    return () => {
      observer.disconnect()
      clearTimeout(timer)
      tellFraction(0)
    }
  }, [isPageVisible, element, key])
}
