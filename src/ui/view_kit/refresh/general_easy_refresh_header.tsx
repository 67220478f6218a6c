/*
 * Draws the strip above content that is being pulled down: an icon for the phase and a status text
 * with a time. It keeps no state of its own, since `EasyRefresh` passes in the phase, the time and
 * the ref.
 */
import { ArrowDown, CircleAlert, CircleCheck } from 'lucide-react'
import type { Ref } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { RefreshText } from '#/ui/view_kit/refresh/refresh_text.tsx'
import type { RefreshPhase } from '#/ui/view_kit/refresh/use_pull_to_refresh.ts'
import styles from './easy_refresh.module.css'

interface Props {
  /**
   * Also picks the text by its name, so `widgetTexts` needs an entry for each phase.
   */
  phase: RefreshPhase
  updatedAt: Date
  ref: Ref<HTMLDivElement>
}

export function GeneralEasyRefreshHeader({ phase, updatedAt, ref }: Props) {
  const texts = useTexts(widgetTexts)
  return (
    <div ref={ref} className={styles.header} data-phase={phase}>
      {phase === 'refreshing' && <Spinner size={24} />}
      {phase === 'refreshed' && <CircleCheck />}
      {phase === 'refreshFailed' && <CircleAlert />}
      {(phase === 'pullToRefresh' || phase === 'releaseToRefresh') && <ArrowDown className={styles.arrow} />}
      <p role="status">
        <RefreshText updatedAt={updatedAt}>{texts[phase]}</RefreshText>
      </p>
    </div>
  )
}
