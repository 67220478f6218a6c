import { ChevronDown } from 'lucide-react'
import type { Offer } from '#/match_database/league/season_choice.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import styles from './drop_down_button.module.css'

interface Props<O> extends Offer<O> {
  titleOf: (option: O) => string
  onChosen: (option: O) => void
  /** Marks options in the sheet. Without it, the selected option is marked. */
  isMarked?: (option: O) => boolean
}

/**
 * A button that shows the selected option and opens a sheet with all of them. It is hidden while nothing is selected.
 * For a `SeasonChoice`:
 * `<DropDownButton {...useSubject(bloc.round.offer)} titleOf={…} onChosen={bloc.round.choose} />`
 */
export function DropDownButton<O>(props: Props<O>) {
  const { options, selected, titleOf, onChosen, isMarked = (option: O) => option === selected } = props
  if (selected === undefined) return null

  const open = async () => {
    const items = options.map((option) => ({
      title: titleOf(option),
      value: option,
      isSelected: isMarked(option),
    }))
    const chosen = await showGenerallyBottomModalPopup(items)
    if (chosen !== undefined) onChosen(chosen)
  }
  return (
    <button type="button" className={styles.button} aria-haspopup="listbox" onClick={open}>
      <span className={styles.text}>{titleOf(selected)}</span>
      <ChevronDown size={16} />
    </button>
  )
}
