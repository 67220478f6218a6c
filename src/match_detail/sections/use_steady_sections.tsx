import {
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { keepTextInPlace } from '#/ui/view_kit/refresh/keep_text_in_place.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { useUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'

/** How long sections wait for those above them, from the first reply on. */
const patienceMs = 3000
/** For this time after an occasion, all sections may appear at once. */
const occasionMs = 500

interface Tab {
  /** The element around the sections. */
  readonly list: RefObject<HTMLElement | null>
  /** The names of all sections, in the user's order. */
  readonly order: readonly string[]
  readonly sections: Readonly<Record<string, MatchSection | undefined>>
  /** False until it is known which sections have data. */
  readonly isLoaded: boolean
  /** Whether the user wants to see sections without data too. */
  readonly hasEmptyOnes: boolean
  /** When this changes, the user expects changes, so that all sections may appear at once. */
  readonly occasion: unknown
}

/**
 * Lets the sections of a tab appear without moving what the user reads. A section waits for those above it, but not for
 * long: then these take their places while they are still loading. A section that nobody expected any more appears when
 * its place is out of sight. If the page is so short that its place can't leave the screen, it appears at once.
 */
export function useSteadySections({ list, order, sections, isLoaded, hasEmptyOnes, occasion }: Tab) {
  const [hasLoaded, setHasLoaded] = useState(isLoaded)
  if (isLoaded && !hasLoaded) setHasLoaded(true)
  const isPatient = useIsPatient(hasLoaded)
  const isExpected = useIsExpected(occasion)

  const isAwaited = (name: string) => !hasLoaded || (isPatient && (sections[name]?.isAwaited ?? false))
  const hasBody = (name: string) =>
    Boolean(sections[name]?.hasData || (sections[name]?.isAwaited && !isPatient))
  /**
   * A section that once had a body stays. If a filter leaves no rows, the user could not change it back without the
   * section.
   */
  const [formerlyFilled, setFilled] = useState<ReadonlySet<string>>(new Set())
  const filled = new Set([...formerlyFilled, ...Object.keys(sections).filter(hasBody)])
  if (filled.size > formerlyFilled.size) setFilled(filled)
  const isWanted = (name: string) =>
    hasLoaded && sections[name] !== undefined && (hasEmptyOnes || filled.has(name))

  const [placed, setPlaced] = useState<ReadonlySet<string>>(new Set())
  const add = (names: readonly string[]) => setPlaced((former) => new Set([...former, ...names]))
  const firstAwaited = order.findIndex((name) => isAwaited(name) && !placed.has(name))
  const due = order
    .slice(0, firstAwaited < 0 ? undefined : firstAwaited)
    .filter((name) => isWanted(name) && !placed.has(name))
  // A section below all others moves none of them, so it can appear at once.
  const lowest = isExpected ? -1 : order.findLastIndex((name) => isWanted(name) && placed.has(name))
  const free = due.filter((name) => order.indexOf(name) > lowest)
  if (free.length > 0) add(free)

  const keepReading = useKeptReading(list)
  return {
    /** The names of the sections to show. */
    shown: order.filter((name) => isWanted(name) && placed.has(name)),
    /** Whether to draw the section's body. Otherwise there are no data. */
    hasBody,
    isAwaited,
    /** Marks the place of a late section. */
    markerOf: (name: string): ReactNode =>
      due.includes(name) && (
        <Marker
          onUnseen={(marker) => {
            keepReading(marker)
            add([name])
          }}
        />
      ),
  }
}

/** Whether sections still wait for those above them. */
function useIsPatient(hasLoaded: boolean): boolean {
  const [isPatient, setIsPatient] = useState(true)
  useEffect(() => {
    if (!hasLoaded) return
    const timer = setTimeout(() => setIsPatient(false), patienceMs)
    return () => clearTimeout(timer)
  }, [hasLoaded])
  return isPatient
}

/** Whether the occasion has changed a moment ago, so that the user expects changes. */
function useIsExpected(occasion: unknown): boolean {
  const [last, setLast] = useState({ occasion, isNew: false })
  if (last.occasion !== occasion) setLast({ occasion, isNew: true })
  useEffect(() => {
    if (!last.isNew) return
    const timer = setTimeout(() => setLast({ ...last, isNew: false }), occasionMs)
    return () => clearTimeout(timer)
  }, [last])
  return last.isNew || last.occasion !== occasion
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

/**
 * Gives a function to call before something appears at an element's place. If the user has scrolled past it, the text
 * that they read stays where it is.
 */
function useKeptReading(list: RefObject<HTMLElement | null>): (place: Element) => void {
  const read = useRef<{ readonly section: Element; readonly top: number }>(undefined)
  useLayoutEffect(() => {
    if (!read.current) return
    const { section, top } = read.current
    read.current = undefined
    keepTextInPlace(scrollerOf(section), () => section.getBoundingClientRect().top - top)
  })
  return (place) => {
    const { top } = scrollerOf(place).getBoundingClientRect()
    if (place.getBoundingClientRect().top >= top) return
    const sections = [...list.current!.querySelectorAll('section')]
    const section = sections.find((it) => it.getBoundingClientRect().bottom > top)
    if (section) read.current ??= { section, top: section.getBoundingClientRect().top }
  }
}
