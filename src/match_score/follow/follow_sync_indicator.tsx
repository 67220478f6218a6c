import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import styles from './follow_sync_indicator.module.css'

/** How far the cloud favourites have come, from 0 to 1; there is nothing to see before and after. */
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
