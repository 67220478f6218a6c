import { ArrowUpToLine } from 'lucide-react'
import { type RefObject, useEffect, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { whileScrolling } from '#/ui/view_kit/refresh/while_scrolling.ts'
import styles from './scroll_buttons.module.css'

/** Less than this away from an end of the list, the button to that end is hidden. */
const nearPx = 600
const shownMs = 5000
const scrollMs = 300

/**
 * Scrolls to one end of the list. The browser's own smooth scroll would stop as soon as a row turns out to be higher
 * than the list has estimated.
 */
function scrollToEnd(list: HTMLElement, isDown: boolean): void {
  const from = list.scrollTop
  const start = performance.now()
  const step = () => {
    const passed = Math.min((performance.now() - start) / scrollMs, 1)
    const to = isDown ? list.scrollHeight - list.clientHeight : 0
    list.scrollTop = from + (to - from) * (1 - (1 - passed) ** 3)
    if (passed < 1) requestAnimationFrame(step)
  }
  step()
}

/** Buttons that scroll to the ends of a long list. They are shown for a few seconds after the user has scrolled. */
export function ScrollButtons({ scroller }: { scroller: RefObject<HTMLElement | null> }) {
  const texts = useTexts(matchScoreTexts)
  const [canGoUp, setCanGoUp] = useState(false)
  const [canGoDown, setCanGoDown] = useState(false)

  useEffect(() => {
    const element = scroller.current!
    let timer: ReturnType<typeof setTimeout> | undefined
    const hide = () => {
      setCanGoUp(false)
      setCanGoDown(false)
    }
    const follow = () => {
      const { scrollTop, scrollHeight, clientHeight } = element
      setCanGoUp(scrollTop > nearPx)
      setCanGoDown(scrollTop <= scrollHeight - clientHeight - nearPx)
      clearTimeout(timer)
      timer = setTimeout(hide, shownMs)
    }
    const stop = whileScrolling(element, follow)
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [scroller])

  return (
    <div className={styles.buttons}>
      <button
        type="button"
        aria-label={texts.toTop}
        className={styles.button}
        data-hidden={!canGoUp || undefined}
        onClick={() => scrollToEnd(scroller.current!, false)}
      >
        <ArrowUpToLine size={20} />
      </button>
      <button
        type="button"
        aria-label={texts.toBottom}
        className={styles.button}
        data-hidden={!canGoDown || undefined}
        onClick={() => scrollToEnd(scroller.current!, true)}
      >
        <ArrowUpToLine size={20} className={styles.down} />
      </button>
    </div>
  )
}
