import { X } from 'lucide-react'
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBackHandler, useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import styles from './history_panel.module.css'

interface Props {
  title: string
  onClose: () => void
  /** Whether the panel covers the list, so that nothing of the list is visible. */
  isOverList?: boolean
  /** The content must scroll by itself. */
  children: ReactNode
}

/**
 * The history of some odds, beside or over a long list. Wherever the list is scrolled to, the panel is visible and
 * fills the free height of the screen. "Back" closes the panel first.
 */
export function HistoryPanel({ title, onClose, isOverList, children }: Props) {
  const { viewClose } = useTexts(viewTexts)
  const panel = useRef<HTMLElement>(null)
  const openedAt = useRef(0)
  const close = () => {
    // A swipe beyond the end of the history may have scrolled the hidden list.
    if (isOverList) scrollerOf(panel.current!).scrollTop = openedAt.current
    onClose()
  }
  useBackHandler(useIsPageVisible(), close)
  useLayoutEffect(() => {
    const { style } = panel.current!
    const scroller = scrollerOf(panel.current!)
    openedAt.current = scroller.scrollTop
    const fill = () => {
      const covered = parseFloat(getComputedStyle(scroller).paddingTop)
      style.setProperty('--free', `${scroller.clientHeight - covered}px`)
    }
    fill()
    const observer = new ResizeObserver(fill)
    observer.observe(scroller)
    return () => observer.disconnect()
  }, [])
  return (
    <section ref={panel} className={styles.panel} aria-label={title}>
      <header className={styles.head}>
        <h2 className={styles.title}>{title}</h2>
        <button type="button" className={styles.close} aria-label={viewClose} onClick={close}>
          <X size={14} />
        </button>
      </header>
      <div className={styles.content}>{children}</div>
    </section>
  )
}
