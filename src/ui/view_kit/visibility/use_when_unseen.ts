import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { keepTextInPlace } from '#/ui/view_kit/refresh/keep_text_in_place.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

const isSeen = (element: Element) => element.checkVisibility({ visibilityProperty: true })

/**
 * Returns the latest value, but keeps the former one while the element is in sight. For things that come late, such as
 * a banner or a tab, and would move other things just when the user taps them. When `chosen` changes, the latest value
 * applies at once: the user has chosen something else and expects a change.
 */
export function useWhenUnseen<T>(element: RefObject<Element | null>, latest: T, chosen?: unknown): T {
  const [shown, setShown] = useState({ value: latest, chosen })
  if (shown.chosen !== chosen) setShown({ value: latest, chosen })
  useUnseen(element, latest, () =>
    setShown((former) => (former.value === latest ? former : { ...former, value: latest })),
  )
  return shown.value
}

/**
 * Whether late content can be shown in its place, a view that stays there while it is empty. The content waits until the
 * place is out of sight. If the user has scrolled past it by then, the text that they read doesn't move.
 */
export function useIsLateContentShown(
  place: RefObject<HTMLElement | null>,
  isReady: boolean,
  chosen?: unknown,
): boolean {
  const isShown = useWhenUnseen(place, isReady, chosen)
  const wasShown = useRef(isShown)
  useLayoutEffect(() => {
    if (isShown && !wasShown.current) {
      const scroller = scrollerOf(place.current!)
      const isAbove = place.current!.getBoundingClientRect().top < scroller.getBoundingClientRect().top
      if (isAbove) keepTextInPlace(scroller, () => place.current!.offsetHeight)
    }
    wasShown.current = isShown
  }, [isShown, place])
  return isShown
}

/** Calls `onUnseen` whenever the element is out of sight, and once more for each new `key`. */
export function useUnseen(element: RefObject<Element | null>, key: unknown, onUnseen: () => void): void {
  // The observer only knows whether the element lies within the screen. Covered pages and tabs do too, so
  // `useIsPageVisible` has to tell about them.
  const isPageVisible = useIsPageVisible()
  const tell = useEffectEvent(onUnseen)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `key` starts the watch again.
  useEffect(() => {
    const place = element.current
    if (!place || !isPageVisible || !isSeen(place)) {
      tell()
      return
    }
    const observer = new IntersectionObserver((changes) => changes.at(-1)!.isIntersecting || tell())
    observer.observe(place)
    const tellBehind = () => document.hidden && tell()
    document.addEventListener('visibilitychange', tellBehind)
    return () => {
      observer.disconnect()
      document.removeEventListener('visibilitychange', tellBehind)
    }
  }, [element, key, isPageVisible])
}
