import { Settings2, Star } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { NoDataPicture } from '#/ui/view_kit/load_state/no_data_picture.tsx'
import styles from './empty_looks.module.css'

/** The components in this file are for the `empty` of a score list. */
export function NoMatches() {
  const texts = useTexts(matchScoreTexts)
  return (
    <>
      <NoDataPicture />
      {texts.maScListEmptyTips}
    </>
  )
}

export function NoFollowedMatches() {
  const texts = useTexts(matchScoreTexts)
  return (
    <>
      <Star className={styles.star} size={72} strokeWidth={1} />
      <p className={styles.text}>{texts.maScScoreListEmptyFollowTips}</p>
    </>
  )
}

export function NoSelectedLeagues({ onSettingTap }: { onSettingTap: () => void }) {
  const texts = useTexts(matchScoreTexts)
  return (
    <>
      <NoDataPicture />
      <p className={styles.text}>{texts.maScScoreListEmptySelectTips}</p>
      <CustomSettingButton onTap={onSettingTap} />
    </>
  )
}

/** A button that opens the page where the user chooses the leagues of the custom list. */
export function CustomSettingButton({ onTap }: { onTap: () => void }) {
  const texts = useTexts(matchScoreTexts)
  return (
    <button type="button" className={styles.button} onClick={onTap}>
      <Settings2 size={20} />
      {texts.maScScoreListEmptySelectSettingButton}
    </button>
  )
}
