import { RotateCw } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { loadFails } from '#/ui/view_kit/refresh/load_fails.ts'
import { RefreshText } from '#/ui/view_kit/refresh/refresh_text.tsx'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import styles from './easy_refresh.module.css'

interface Props {
  /** Whether there is more to load. */
  hasNext: boolean
  /** Runs when the user comes near the end of the list. */
  onLoad: () => unknown
  updatedAt: Date | undefined
}

const triggerDistance = 70

/** The end of a list that loads page by page. */
export function GeneralEasyRefreshFooter({ hasNext, onLoad, updatedAt }: Props) {
  const texts = useTexts(widgetTexts)
  const [phase, setPhase] = useState<'idle' | 'loading' | 'failed'>('idle')
  const footer = useRef<HTMLDivElement>(null)

  const load = useEffectEvent(async () => {
    setPhase('loading')
    setPhase((await loadFails(onLoad)) ? 'failed' : 'idle')
  })
  useEffect(() => {
    if (!hasNext || phase === 'loading') return
    const observer = new IntersectionObserver(
      (entries) => {
        const isNear = entries.at(-1)!.isIntersecting
        if (isNear && phase === 'idle') void load()
        // After a failure the list loads on as soon as the user comes back to its end.
        if (!isNear) setPhase('idle')
      },
      { root: scrollerOf(footer.current!), rootMargin: `0px 0px ${triggerDistance}px` },
    )
    observer.observe(footer.current!)
    return () => observer.disconnect()
  }, [hasNext, phase])

  return (
    <div ref={footer} className={styles.footer}>
      {!hasNext && <RefreshText updatedAt={updatedAt}>{texts.noMore}</RefreshText>}
      {hasNext && phase === 'failed' && (
        <button type="button" onClick={() => setPhase('idle')}>
          <RotateCw />
          <RefreshText updatedAt={updatedAt}>{texts.loadFailed}</RefreshText>
        </button>
      )}
      {hasNext && phase !== 'failed' && (
        <>
          <Spinner size={24} />
          <RefreshText updatedAt={updatedAt}>{texts.loading}</RefreshText>
        </>
      )}
    </div>
  )
}
