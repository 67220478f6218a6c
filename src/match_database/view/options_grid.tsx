import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './options_grid.module.css'

interface Option {
  readonly id: number
  readonly name: string
}

interface Props<O> {
  options: readonly O[]
  onTap: (option: O) => void
  /** The width of a cell divided by its height. */
  childAspectRatio?: number
  crossAxisCount?: number
}

/** A grid of leagues or countries. A tap opens one. */
export const OptionsGrid = <O extends Option>(props: Props<O>) => {
  const { options, onTap, childAspectRatio = 2.5, crossAxisCount = 4 } = props
  return (
    <div className={styles.grid} style={{ '--columns': crossAxisCount, '--ratio': childAspectRatio }}>
      {options.map((option) => (
        <button key={option.id} type="button" className={styles.option} onClick={() => onTap(option)}>
          <FittingText isYielding>{option.name}</FittingText>
        </button>
      ))}
    </div>
  )
}
