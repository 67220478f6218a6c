import { ChevronDown } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { leaguePageTexts } from '#/match_database/intl/league_page_texts.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './season_title.module.css'

interface Props {
  leagueName: string
  seasons: readonly string[]
  /** Undefined for a league without seasons. The title is then no button. */
  season: string | undefined
  onChosen: (season: string) => void
}

/** The title of a league's page. A tap lets the user choose another season. */
export function SeasonTitle({ leagueName, seasons, season, onChosen }: Props) {
  const { maDaDetailMainPageTitleSuffix: suffix } = useTexts(leaguePageTexts)
  if (season === undefined) return leagueName

  const open = async () => {
    const chosen = await showGenerallyBottomModalPopup(
      seasons.map((value) => ({ title: value, value, isSelected: value === season })),
    )
    if (chosen !== undefined) onChosen(chosen)
  }
  return (
    <button type="button" className={styles.title} aria-haspopup="listbox" onClick={open}>
      <FittingText isYielding className={styles.league}>
        {leagueName}
      </FittingText>
      {` ${season}${suffix}`}
      <ChevronDown size={16} />
    </button>
  )
}
