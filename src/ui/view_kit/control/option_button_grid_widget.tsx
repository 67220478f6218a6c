import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import styles from './option_button_grid_widget.module.css'

/** If there are more titles than this, they scroll inside the grid. */
const fullyShownTitles = 20

interface Props {
  titles: readonly string[]
  selectedIndexes: readonly number[]
  onTap: (index: number) => void
}

/** A grid of options for a small filter. */
export function OptionButtonGridWidget({ titles, selectedIndexes, onTap }: Props) {
  return (
    <div className={titles.length > fullyShownTitles ? styles.scrolling : undefined}>
      <div className={styles.grid}>
        {titles.map((title, index) => (
          <OptionButton
            // biome-ignore lint/suspicious/noArrayIndexKey: an option is identified by its place.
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
