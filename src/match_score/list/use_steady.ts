import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'

/** Long enough for a user who takes their time to tap three stars one after another. */
const restMs = 1500

/**
 * Returns the latest value, but not right after a tap on the list. Until then the rows stay where they are.
 *
 * A tap on a star moves its match to the top and adds lines below it. The next tap would hit what takes its place. After
 * a tap on anything else, the user expects the list to change at once.
 */
export function useSteady<T>(list: RefObject<Element | null>, latest: T): T {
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
