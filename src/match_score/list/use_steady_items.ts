import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'

/** Long enough to light three stars one after another. */
const restMs = 1000

/**
 * The latest items; but until a finger at the list has rested, those that it was aiming at. A star sends its match to
 * the top, and the second half of a double tap would hit the match that comes into its place. Whoever taps something
 * else expects the list to change.
 */
export function useSteadyItems<T>(list: RefObject<Element | null>, latest: T): T {
  const [shown, setShown] = useState(latest)
  const restedAt = useRef(0)

  useEffect(() => {
    const touch = (event: PointerEvent) => {
      restedAt.current = list.current?.contains(event.target as Node) ? performance.now() + restMs : 0
    }
    document.addEventListener('pointerdown', touch, true)
    return () => document.removeEventListener('pointerdown', touch, true)
  }, [list])

  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const show = () => {
      const left = restedAt.current - performance.now()
      if (left > 0) timer = setTimeout(show, left)
      else setShown(latest)
    }
    show()
    return () => clearTimeout(timer)
  }, [latest])
  return shown
}
