/*
 * Draws a button whose text and pressed state both follow isMarked. It keeps no state, so a tap
 * changes nothing here until the parent has handled onTap and passes a new isMarked.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { leagueSelectTexts } from '#/match_database/intl/league_select_texts.ts'
import styles from './mark_button.module.css'

interface Props {
  isMarked: boolean
  onTap: () => void
}

/** Adds a league to the user's own leagues, or removes it. */
export function MarkButton({ isMarked, onTap }: Props) {
  const texts = useTexts(leagueSelectTexts)
  return (
    <button type="button" className={styles.button} aria-pressed={isMarked} onClick={onTap}>
      <span className={styles.text}>
        {isMarked ? texts.maDaLeagueSelectUnmark : texts.maDaLeagueSelectMark}
      </span>
    </button>
  )
}
