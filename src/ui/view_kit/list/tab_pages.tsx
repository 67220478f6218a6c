import {
  type Key,
  type ReactNode,
  startTransition,
  type TouchEvent,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { LazyPane } from '#/ui/view_kit/list/lazy_pane.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './tab_pages.module.css'

/** If the pages haven't moved for this long, they are at rest. */
const restMs = 150

interface Props<K extends Key> {
  tabs: Tabs<K>
  children: (key: K) => ReactNode
}

/**
 * Fills its parent with the pages of tabs. The user swipes from one to the next. A page is built when it comes into
 * sight, and removed when it is no longer next to the chosen one, unless it contains a `KeepAliveWidget`.
 */
export function TabPages<K extends Key>({ tabs, children }: Props<K>) {
  const { keys, value, onChanged, drag, id } = tabs
  const chosen = keys.indexOf(value)
  const scroller = useRef<HTMLDivElement>(null)
  const [swipe, setSwipe] = useState({ value, incoming: value })
  if (swipe.value !== value) setSwipe({ value, incoming: value })
  /**
   * True while the pages move to the chosen page by themselves, and not under a finger. It stays true until they are at
   * rest, because a former flick may carry them on.
   */
  const isGuided = useRef(false)
  /** The page that is in sight or about to be. */
  const target = useRef<K>(undefined)
  const isPage = useEffectEvent((key: K | undefined) => key !== undefined && keys.includes(key))

  useLayoutEffect(() => {
    const { scrollLeft, clientWidth } = scroller.current!
    const way = Math.abs(chosen - scrollLeft / clientWidth)
    // Only moves smoothly to a neighbour. The pages between more distant ones aren't built, and would pass by empty.
    const isNextPage = target.current !== value && isPage(target.current) && way < 1.5
    target.current = value
    if (way * clientWidth < 1) return
    isGuided.current = true
    scroller.current!.scrollTo({ left: chosen * clientWidth, behavior: isNextPage ? 'smooth' : 'instant' })
  }, [value, chosen])

  const follow = () => {
    const { scrollLeft, clientWidth } = scroller.current!
    const position = scrollLeft / clientWidth
    const nearest = Math.round(position)
    const isAtRest = Math.abs(position - nearest) * clientWidth < 1
    if (isGuided.current) return
    drag.next(position)
    if (!isAtRest) {
      const incoming = keys[position > chosen ? Math.ceil(position) : Math.floor(position)] ?? value
      if (incoming !== swipe.incoming) startTransition(() => setSwipe({ value, incoming }))
    } else if (keys[nearest] !== target.current) {
      target.current = keys[nearest]!
      onChanged(target.current)
    }
  }
  const letGo = () => {
    isGuided.current = false
  }
  const isHeld = useRef(false)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(rest.current), [])
  /**
   * If the user taps a title while the pages still fly after a flick, they may come to rest at another page. This
   * brings the tapped one. In some browsers a scroll can also end between two pages.
   */
  const settle = () => {
    if (isHeld.current || !scroller.current) return
    const { scrollLeft, clientWidth } = scroller.current
    const position = keys.indexOf(target.current!)
    const left = position * clientWidth
    isGuided.current = left >= 0 && Math.abs(scrollLeft - left) >= 1
    if (!isGuided.current) return
    scroller.current.scrollTo({ left, behavior: 'instant' })
    // `follow` doesn't report guided moves, and the tab bar would still mark the other title.
    drag.next(position)
  }
  const settleSoon = () => {
    clearTimeout(rest.current)
    const timer = setTimeout(() => {
      // After a long task, the browser reports the last scroll events only with the next frame.
      requestAnimationFrame(() => timer === rest.current && settle())
    }, restMs)
    rest.current = timer
  }
  const hold = ({ touches }: TouchEvent) => {
    isHeld.current = touches.length > 0
    settleSoon()
  }

  return (
    <div
      ref={scroller}
      className={styles.pages}
      onScroll={() => {
        follow()
        settleSoon()
      }}
      onTouchStart={hold}
      onTouchEnd={hold}
      onTouchCancel={hold}
      onPointerDown={letGo}
      onWheel={letGo}
    >
      {keys.map((key, index) => (
        <div
          key={key}
          role="tabpanel"
          aria-labelledby={`${id}${key}`}
          className={styles.page}
          inert={key !== value}
        >
          <LazyPane
            id={key}
            build={children}
            isChosen={key === value}
            isInView={key === value || key === swipe.incoming}
            isKept={Math.abs(index - chosen) <= 1}
          />
        </div>
      ))}
    </div>
  )
}
