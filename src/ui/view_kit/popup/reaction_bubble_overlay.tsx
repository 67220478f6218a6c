import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import styles from './reaction_bubble_overlay.module.css'

/** Lets a picture fly up from the top of an element, above everything else on the page. */
export function showReactionBubble(image: ReactNode, anchor: Element): void {
  const { x, y, width } = anchor.getBoundingClientRect()
  const layer = router.showLayer(
    () => <ReactionBubble image={image} start={{ x: x + width / 2, y }} onComplete={() => layer.close()} />,
    { level: 'floating' },
  )
}

interface Props {
  image: ReactNode
  start: { x: number; y: number }
  onComplete: () => void
}

function ReactionBubble({ image, start, onComplete }: Props) {
  const bubble = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each bubble flies only once.
  useLayoutEffect(() => {
    const element = bubble.current!
    const frame = element.offsetParent!.getBoundingClientRect()
    Object.assign(element.style, { left: `${start.x - frame.x}px`, top: `${start.y - frame.y}px` })

    const duration = between(1200, 1700)
    const timing = { duration, fill: 'forwards' } as const
    const flight = element.animate(flightPath(), { ...timing, easing: 'ease-out' })
    const fade = element.animate(
      [{ opacity: 0 }, { opacity: 1, offset: 0.1 }, { opacity: 1, offset: 0.55 }, { opacity: 0 }],
      timing,
    )
    flight.onfinish = onComplete
    return () => {
      flight.cancel()
      fade.cancel()
    }
  }, [])
  return (
    <div ref={bubble} className={styles.bubble}>
      {image}
    </div>
  )
}

const between = (low: number, high: number) => low + Math.random() * (high - low)

/** The bubble pops up, and then rises, drifts to one side and sways once. */
function flightPath(): Keyframe[] {
  const drift = between(-25, 25)
  const rise = between(100, 160)
  return Array.from({ length: 21 }, (_, step) => {
    const way = step / 20
    const aside = drift * way + 10 * Math.sin(2 * Math.PI * way)
    return {
      translate: `calc(-50% + ${aside}px) calc(-50% - ${rise * way}px)`,
      scale: way < 0.15 ? 0.4 + (way / 0.15) * 0.8 : Math.max(1, 1.2 - ((way - 0.15) / 0.15) * 0.2),
    }
  })
}
