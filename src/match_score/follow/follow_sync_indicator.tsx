import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import styles from './follow_sync_indicator.module.css'

/** Shows the progress of the sync with the cloud, from 0 to 1. Hidden before the sync has begun and after its end. */
export function FollowSyncIndicator({ progress }: { progress: number }) {
  const texts = useTexts(matchScoreTexts)
  if (progress <= 0 || progress >= 1) return null
  return (
    <label className={styles.strip}>
      {texts.maScFollowSyncIndicatorTitle}
      <progress className={styles.progress} value={progress} />
    </label>
  )
}
