import { type RefObject, useEffect, useState } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

const isSeen = (element: Element) => element.checkVisibility({ visibilityProperty: true })

/**
 * Returns the latest value, but keeps the former one while the element is in sight. For things that come late, such as
 * a banner or a tab, and would move other things just when the user taps them. When `chosen` changes, the latest value
 * applies at once: the user has chosen something else and expects a change.
 */
export function useWhenUnseen<T>(element: RefObject<Element | null>, latest: T, chosen?: unknown): T {
  const [shown, setShown] = useState({ value: latest, chosen })
  if (shown.chosen !== chosen) setShown({ value: latest, chosen })
  // The observer only knows whether the element lies within the screen. Covered pages and tabs do too, so
  // `useIsPageVisible` has to tell about them.
  const isPageVisible = useIsPageVisible()
  useEffect(() => {
    const place = element.current
    const show = () => setShown((former) => (former.value === latest ? former : { ...former, value: latest }))
    if (!place || !isPageVisible || !isSeen(place)) {
      show()
      return
    }
    const observer = new IntersectionObserver((changes) => changes.at(-1)!.isIntersecting || show())
    observer.observe(place)
    const showBehind = () => document.hidden && show()
    document.addEventListener('visibilitychange', showBehind)
    return () => {
      observer.disconnect()
      document.removeEventListener('visibilitychange', showBehind)
    }
  }, [element, latest, isPageVisible])
  return shown.value
}
