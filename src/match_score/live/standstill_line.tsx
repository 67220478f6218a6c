import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ScoreLiveService } from '#/match_score/score_services.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import styles from './standstill_line.module.css'

/** Says that the scores stand still. It belongs below the lists, where it moves no row when it comes. */
export function StandstillLine({ live }: { live: Pick<ScoreLiveService, 'standsStillSince'> }) {
  const { refreshFailed, updateAt } = useTexts(widgetTexts)
  const since = useSubject(live.standsStillSince)
  return (
    since && (
      <p className={styles.line} role="status">
        {refreshFailed} · {updateAt(since.toTimeString().slice(0, 5))}
      </p>
    )
  )
}
