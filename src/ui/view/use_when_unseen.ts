import { type RefObject, useEffect, useState } from 'react'

const isSeen = (element: Element) => element.checkVisibility({ visibilityProperty: true })

/**
 * The latest value; but while somebody looks at the element, the one that it was drawn with. For what comes late and
 * would push other things from under his finger: a banner, a tab.
 */
export function useWhenUnseen<T>(element: RefObject<Element | null>, latest: T): T {
  const [shown, setShown] = useState(() => latest)
  useEffect(() => {
    const place = element.current
    const show = () => setShown(() => latest)
    if (!place || !isSeen(place)) {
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
  }, [element, latest])
  return shown
}
