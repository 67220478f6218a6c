import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { ScoreServices } from '#/match_score/score_services.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import styles from './standstill_line.module.css'

/**
 * Says that the scores stand still, or that the odds are missing. It belongs below the lists, where it moves no row when
 * it comes.
 */
export function StandstillLine({ live, odds }: Pick<ScoreServices, 'live' | 'odds'>) {
  const { refreshFailed, updateAt } = useTexts(widgetTexts)
  const { oddsFailed } = useTexts(matchScoreTexts)
  const { isOpenScoreOdds } = useOpenControl()
  const since = useSubject(live.standsStillSince)
  const isWithoutOdds = useSubject(odds.failure) !== undefined && isOpenScoreOdds
  if (!since && !isWithoutOdds) return null
  return (
    <p className={styles.line} role="status">
      {since ? `${refreshFailed} · ${updateAt(since.toTimeString().slice(0, 5))}` : oddsFailed}
    </p>
  )
}
