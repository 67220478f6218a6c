import {
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { useUnseen } from '#/ui/view/use_when_unseen.ts'
import { keepTextInPlace } from '#/ui/view_kit/refresh/keep_text_in_place.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'

/** How long sections wait for those above them. */
const patienceMs = 3000
/** What comes this soon after an occasion belongs to it. */
const occasionMs = 500

interface Wishes {
  /** All sections of the tab, in the user's order. */
  readonly order: readonly string[]
  isReady(section: string): boolean
  /** Whether the section has been requested and may still come. */
  isAwaited(section: string): boolean
  /** When this changes, the user expects changes, so that all sections that are ready may appear. */
  readonly occasion: unknown
}

/**
 * Lets sections appear without moving what the user reads. A section waits for those above it, but not for long. One
 * that comes even later gets a marker, and appears when the marker is out of sight. If the page is so short that the
 * marker can't leave the screen, the section appears at once.
 */
export function useSteadySections(list: RefObject<HTMLElement | null>, wishes: Wishes) {
  const { order, isReady, isAwaited, occasion } = wishes
  const [isPatient, setIsPatient] = useState(true)
  const isAnyReady = order.some(isReady)
  useEffect(() => {
    if (!isAnyReady) return
    const timer = setTimeout(() => setIsPatient(false), patienceMs)
    return () => clearTimeout(timer)
  }, [isAnyReady])

  const [placed, setPlaced] = useState<ReadonlySet<string>>(new Set())
  const add = (sections: readonly string[]) => setPlaced((former) => new Set([...former, ...sections]))
  const [formerOccasion, setFormerOccasion] = useState(occasion)
  const isExpected = occasion !== formerOccasion
  useEffect(() => {
    const timer = setTimeout(() => setFormerOccasion(occasion), occasionMs)
    return () => clearTimeout(timer)
  }, [occasion])
  const firstAwaited = isPatient ? order.findIndex((it) => isAwaited(it) && !placed.has(it)) : -1
  const due = (firstAwaited < 0 ? order : order.slice(0, firstAwaited)).filter(
    (it) => isReady(it) && !isAwaited(it) && !placed.has(it),
  )
  const lowest = isExpected ? -1 : order.findLastIndex((it) => placed.has(it) && isReady(it))
  const free = due.filter((it) => order.indexOf(it) > lowest)
  if (free.length > 0) add(free)

  const held = useRef<{ readonly section: Element; readonly top: number }>(undefined)
  useLayoutEffect(() => {
    if (!held.current) return
    const { section, top } = held.current
    held.current = undefined
    keepTextInPlace(scrollerOf(section), () => section.getBoundingClientRect().top - top)
  })
  /** Adds a late section. If the user has scrolled past its place, the text that they read stays where it is. */
  function addUnseen(section: string, marker: Element) {
    const scroller = scrollerOf(marker)
    const { top } = scroller.getBoundingClientRect()
    if (marker.getBoundingClientRect().top < top) {
      const sections = [...list.current!.querySelectorAll('section')]
      const read = sections.find((it) => it.getBoundingClientRect().bottom > top)
      if (read) held.current ??= { section: read, top: read.getBoundingClientRect().top }
    }
    add([section])
  }

  return {
    shown: order.filter((it) => isReady(it) && placed.has(it)),
    markerOf: (section: string): ReactNode =>
      due.includes(section) && <Marker onUnseen={(marker) => addUnseen(section, marker)} />,
  }
}

function Marker({ onUnseen }: { onUnseen: (marker: Element) => void }) {
  const marker = useRef<HTMLDivElement>(null)
  // The observer may still call after the marker has left the page.
  const tell = () => marker.current && onUnseen(marker.current)
  useUnseen(marker, undefined, tell)
  const tellAtOnce = useEffectEvent(tell)
  useEffect(() => {
    if (!canLeaveSight(marker.current!)) tellAtOnce()
  }, [])
  return <div ref={marker} />
}

/** False on a page that is so short that no scrolling takes this element out of sight. */
function canLeaveSight(element: Element): boolean {
  const scroller = scrollerOf(element)
  const { scrollTop, scrollHeight, clientHeight } = scroller
  const y = element.getBoundingClientRect().top - scroller.getBoundingClientRect().top + scrollTop
  return y > clientHeight || y < scrollHeight - clientHeight
}
