import { type ReactNode, type UIEvent, useEffect, useRef, useState } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import styles from './carousel.module.css'

export interface CarouselLook {
  /** How long each slide stays. */
  staySeconds?: number
  hasDots?: boolean
}

interface Props extends CarouselLook {
  slides: readonly ReactNode[]
  /** For slides to read. They only move when the user swipes, and end at the last one. The dots stand below. */
  isStill?: boolean
}

/**
 * Slides that fill their parent. If there are several, they change by themselves and go round without end. They stop
 * while the user touches them.
 */
export function Carousel({ slides, staySeconds = 5, hasDots = true, isStill = false }: Props) {
  const count = slides.length
  const isRound = count > 1 && !isStill
  const track = useRef<HTMLDivElement>(null)
  const [current, setCurrent] = useState(0)
  const [isTouched, setIsTouched] = useState(false)
  const isPlaying = useIsPageVisible() && !isTouched && isRound

  // A copy of the last slide stands before the first one, and a copy of the first behind the last. They make the way
  // round look endless.
  const shown = isRound ? [slides.at(-1), ...slides, slides[0]] : slides
  const first = isRound ? 1 : 0

  useEffect(() => {
    if (count < 2 || isStill) return
    // Also runs when a hidden track is shown again, because it has lost its scroll position.
    const observer = new ResizeObserver(([entry]) => {
      entry!.target.scrollLeft = entry!.contentRect.width
    })
    observer.observe(track.current!)
    return () => observer.disconnect()
  }, [count, isStill])

  // The timer starts again with every slide, so that each slide stays for its whole time.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `current` starts the timer again.
  useEffect(() => {
    if (!isPlaying) return
    const timer = setInterval(() => {
      const { clientWidth } = track.current!
      if (!document.hidden) track.current!.scrollBy({ left: clientWidth, behavior: 'smooth' })
    }, staySeconds * 1000)
    return () => clearInterval(timer)
  }, [isPlaying, current, staySeconds])

  function onScroll({ currentTarget }: UIEvent<HTMLElement>) {
    const { scrollLeft, clientWidth } = currentTarget
    const place = scrollLeft / clientWidth
    setCurrent((Math.round(place) - first + count) % count)
    if (!isRound) return
    // On a copy of a slide, jumps to the original.
    if (place <= 0.01) currentTarget.scrollLeft = count * clientWidth
    else if (place >= count + 0.99) currentTarget.scrollLeft = clientWidth
  }

  return (
    <div className={styles.carousel} data-still={isStill || undefined}>
      <div
        ref={track}
        className={styles.track}
        onScroll={count > 1 ? onScroll : undefined}
        onTouchStart={() => setIsTouched(true)}
        onTouchEnd={() => setIsTouched(false)}
        onTouchCancel={() => setIsTouched(false)}
      >
        {shown.map((slide, index) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a slide is identified by its place.
            key={index}
            className={styles.slide}
            inert={count > 1 && index !== current + first}
          >
            {slide}
          </div>
        ))}
      </div>
      {hasDots && (count > 1 || isStill) && (
        <div className={styles.dots}>
          {slides.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is identified by its place.
            <i key={index} data-current={index === current || undefined} />
          ))}
        </div>
      )}
    </div>
  )
}
