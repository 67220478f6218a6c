import {
  type Key,
  type ReactNode,
  startTransition,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { LazyPane } from '#/ui/view_kit/list/lazy_pane.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './tab_pages.module.css'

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
  /** The pages move to the chosen one by themselves: nobody swipes. */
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
    if (isGuided.current) {
      isGuided.current = !(isAtRest && nearest === chosen)
      return
    }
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

  return (
    <div ref={scroller} className={styles.pages} onScroll={follow} onPointerDown={letGo} onWheel={letGo}>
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
