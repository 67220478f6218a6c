import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import styles from './option_button_grid_widget.module.css'

/** More titles than this scroll inside the grid. */
const FULLY_SHOWN_TITLES = 20

interface Props {
  titles: readonly string[]
  selectedIndexes: readonly number[]
  onTap: (index: number) => void
}

/** The options of a small filter window. */
export function OptionButtonGridWidget({ titles, selectedIndexes, onTap }: Props) {
  return (
    <div className={titles.length > FULLY_SHOWN_TITLES ? styles.scrolling : undefined}>
      <div className={styles.grid}>
        {titles.map((title, index) => (
          <OptionButton
            // biome-ignore lint/suspicious/noArrayIndexKey: an option is known by its place alone.
            key={index}
            title={title}
            isSelected={selectedIndexes.includes(index)}
            onTap={() => onTap(index)}
          />
        ))}
      </div>
    </div>
  )
}
