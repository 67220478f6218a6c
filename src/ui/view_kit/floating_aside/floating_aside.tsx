import {
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { freeShift } from '#/ui/view_kit/floating_aside/free_shift.ts'
import { obstaclesIn, parkedPages, weights } from '#/ui/view_kit/floating_aside/obstacles_in.ts'
import styles from './floating_aside.module.css'

/** A shorter way doesn't count as scrolling: it comes from an unsteady finger. */
const steadyPixels = 24
/**
 * How often the position of a scrolling list is read. Reading it at every scroll event would make the phone lay out the
 * list twice.
 */
const lookAfterMs = 150

/** The content below comes in pieces. For this time after a tap or a new tab, the place is checked again and again. */
const settleMs = 5000
/** Long enough for a finger to get from one tap to the next. So nothing moves away from a finger on its way. */
const checkEveryMs = 1000
/** The distance to the upper and lower edge of the tabs. In pixels. */
const margin = 10

interface Props {
  /** The tab in sight. Each tab has its own place for what floats, and hides it by itself. */
  tab: unknown
  /** Places it in the parent, which also has the tabs. */
  className: string
  isHidden?: boolean
  children: ReactNode
}

/**
 * Something that floats over tabs without being in the way. It hides while the user scrolls down in a tab, because it
 * would cover one row after another, and returns when the user scrolls up. When a tab opens, it moves to a height where
 * it covers no small control and as little as possible of what the user reads. The parked pages don't cover it there.
 * Later it only moves off a small control that a tap has opened under it.
 */
export function FloatingAside({ tab, className, isHidden, children }: Props) {
  const place = useRef<HTMLDivElement>(null)
  const isAway = useIsAway(place, tab)
  const shift = useFreeShift(place, tab, isAway)
  return (
    <div
      ref={place}
      className={`${styles.aside} ${className}`}
      style={{ translate: `0 ${shift}px` }}
      data-away={isAway || undefined}
      hidden={isHidden}
    >
      {children}
    </div>
  )
}

function useIsAway(place: RefObject<HTMLElement | null>, tab: unknown): boolean {
  const [readTab, setReadTab] = useState<{ tab: unknown }>()
  const current = useRef(tab)
  useLayoutEffect(() => {
    current.current = tab
  }, [tab])
  useLayoutEffect(() => {
    const tabs = place.current!.parentElement!
    const heights = new WeakMap<HTMLElement, number>()
    let timer: ReturnType<typeof setTimeout> | undefined
    function look(list: HTMLElement) {
      timer = undefined
      const way = list.scrollTop - (heights.get(list) ?? 0)
      if (Math.abs(way) < steadyPixels) return
      heights.set(list, list.scrollTop)
      setReadTab(way > 0 ? { tab: current.current } : undefined)
    }
    const plan = ({ target }: Event) => {
      timer ??= setTimeout(() => look(target as HTMLElement), lookAfterMs)
    }
    tabs.addEventListener('scroll', plan, { capture: true, passive: true })
    return () => {
      tabs.removeEventListener('scroll', plan, { capture: true })
      clearTimeout(timer)
    }
  }, [place])
  return readTab !== undefined && readTab.tab === tab
}

function useFreeShift(place: RefObject<HTMLElement | null>, tab: unknown, isAway: boolean): number {
  const [shift, setShift] = useState(0)
  const isPageVisible = useIsPageVisible()
  const presentShift = useEffectEvent(() => shift)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another tab has other controls.
  useEffect(() => {
    if (!isPageVisible || isAway) return
    const floating = place.current!
    const tabs = floating.parentElement!
    let timer: ReturnType<typeof setInterval> | undefined
    let end: ReturnType<typeof setTimeout> | undefined
    const stop = () => {
      clearInterval(timer)
      clearTimeout(end)
    }
    const start = (isTabNew: boolean) => {
      stop()
      const check = () => setShift(measureShift(floating, tabs, isTabNew ? undefined : presentShift()))
      timer = setInterval(check, checkEveryMs)
      end = setTimeout(stop, settleMs)
    }
    const startAgain = ({ target }: Event) => {
      if (floating.contains(target as Node)) return
      // A tab may have tabs of its own, or a choice between several lists. A tap on these counts as a new tab.
      start((target as Element).closest('[role=tab], [role=radiogroup]') !== null)
    }
    start(true)
    // Nothing moves under the user's finger.
    const touches = ['pointerdown', 'wheel']
    for (const touch of touches) tabs.addEventListener(touch, stop, { capture: true, passive: true })
    tabs.addEventListener('click', startAgain)
    return () => {
      stop()
      for (const touch of touches) tabs.removeEventListener(touch, stop, { capture: true })
      tabs.removeEventListener('click', startAgain)
    }
  }, [place, tab, isAway, isPageVisible])
  return shift
}

/** With a `present` shift, it only changes that to get off a small control, and as little as possible. */
function measureShift(floating: HTMLElement, tabs: HTMLElement, present?: number): number {
  const bounds = tabs.getBoundingClientRect()
  const { left, right } = floating.getBoundingClientRect()
  // Not from its box, which may still be moving.
  const top = bounds.top + floating.offsetTop + (present ?? 0)
  const isInReach = (box: DOMRect) =>
    box.bottom > bounds.top && box.top < bounds.bottom && box.right > left && box.left < right
  const obstacles = [tabs, ...document.querySelectorAll(parkedPages)]
    .flatMap((it) => obstaclesIn(it, floating, isInReach))
    .filter(({ weight }) => present === undefined || weight === weights.control)
  const way = freeShift({ top, bottom: top + floating.offsetHeight }, obstacles, {
    top: bounds.top + margin,
    bottom: bounds.bottom - margin,
  })
  return (present ?? 0) + way
}
