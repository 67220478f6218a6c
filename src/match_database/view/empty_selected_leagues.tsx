/*
 * Renders a hint made of three texts from the shared database texts, with a star icon between the
 * first two and a button around the last. It keeps no state: a click on the button just calls the
 * caller's onToSetting.
 */
import { Star } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { databaseTexts } from '#/match_database/intl/database_texts.ts'
import styles from './empty_selected_leagues.module.css'

/** A hint that is shown while the user has no own leagues. */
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
