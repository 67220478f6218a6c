import { type RefObject, useEffect, useState } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

const isSeen = (element: Element) => element.checkVisibility({ visibilityProperty: true })

/**
 * The latest value; but while somebody looks at the element, the one that it was drawn with. For what comes late and
 * would push other things from under his finger: a banner, a tab. Where he has `chosen` something else, he expects the
 * screen to change.
 */
export function useWhenUnseen<T>(element: RefObject<Element | null>, latest: T, chosen?: unknown): T {
  const [shown, setShown] = useState({ value: latest, chosen })
  if (shown.chosen !== chosen) setShown({ value: latest, chosen })
  // Covered pages and tabs keep their place on the screen, which is all that the observer knows.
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
