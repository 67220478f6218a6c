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

/** Without a move for so long, the pages have come to rest. */
const restMs = 150

interface Props<K extends Key> {
  tabs: Tabs<K>
  children: (key: K) => ReactNode
}

/**
 * Fills its parent with the pages of tabs, to be swiped. A page is built when it comes into view, and goes when it is
 * no longer next to the chosen one, unless a `KeepAliveWidget` in it holds it.
 */
export function TabPages<K extends Key>({ tabs, children }: Props<K>) {
  const { keys, value, onChanged, drag, id } = tabs
  const chosen = keys.indexOf(value)
  const scroller = useRef<HTMLDivElement>(null)
  const [swipe, setSwipe] = useState({ value, incoming: value })
  if (swipe.value !== value) setSwipe({ value, incoming: value })
  /**
   * The pages move to the chosen one by themselves: nobody swipes. So until they rest, for a fling under way may carry
   * them on from there.
   */
  const isGuided = useRef(false)
  /** Where the pages stand, or move to. */
  const target = useRef<K>(undefined)
  const isPage = useEffectEvent((key: K | undefined) => key !== undefined && keys.includes(key))

  useLayoutEffect(() => {
    const { scrollLeft, clientWidth } = scroller.current!
    const way = Math.abs(chosen - scrollLeft / clientWidth)
    // Farther pages in between aren't built and would pass by empty.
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
  /** Pages that were flung when a title was tapped fly on, and come to rest at another one. */
  const settle = () => {
    if (isHeld.current || !scroller.current) return
    const { scrollLeft, clientWidth } = scroller.current
    const left = keys.indexOf(target.current!) * clientWidth
    isGuided.current = left >= 0 && Math.abs(scrollLeft - left) >= 1
    if (!isGuided.current) return
    scroller.current.scrollTo({ left, behavior: 'instant' })
  }
  const settleSoon = () => {
    clearTimeout(rest.current)
    const timer = setTimeout(() => {
      // After a long task the page hears of the last moves only with the next frame.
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
