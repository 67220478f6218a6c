import { Star } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { databaseTexts } from '#/match_database/intl/database_texts.ts'
import styles from './empty_selected_leagues.module.css'

/** Stands in for the user's own leagues until he has some. */
export function EmptySelectedLeagues({ onToSetting }: { onToSetting: () => void }) {
  const texts = useTexts(databaseTexts)
  return (
    <p className={styles.hint}>
      {texts.maDaMainEmptySelectedLeagueTips1}
      <Star size={14} className={styles.star} />
      {texts.maDaMainEmptySelectedLeagueTips2}
      <button type="button" className={styles.setting} onClick={onToSetting}>
        {texts.maDaMainEmptySelectedLeagueSetting}
      </button>
    </p>
  )
}
