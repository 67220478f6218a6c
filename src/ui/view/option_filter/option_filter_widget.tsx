/*
 * Draws the options as a grid of buttons and turns taps into new lists of selected ids. It holds
 * no selection itself: it reports the wanted one through `onChanged` and shows it once the caller
 * passes it back as `value`. Confirming and closing are left to the caller too.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { optionFilterTexts } from '#/ui/view/option_filter/option_filter_texts.ts'
import { OptionButtonGridWidget } from '#/ui/view_kit/control/option_button_grid_widget.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import styles from './option_filter_widget.module.css'

interface Props {
  /** The titles of the options by their ids. */
  titles: ReadonlyMap<number, string>
  /**
   * The ids should be keys of `titles`, because an unknown id becomes index -1 in the grid.
   */
  value: readonly number[]
  onChanged: (ids: readonly number[]) => void
  onConfirm: () => void
  onClose: () => void
}

const emptyHeight = 180

/**
 * The content of a drop-down window in which the user selects some of a few options. It has buttons to select all
 * options and to invert the selection.
 */
export function OptionFilterWidget({ titles, value, onChanged, onConfirm, onClose }: Props) {
  const texts = useTexts(optionFilterTexts)
  // The grid knows only positions. Keys and values of a map come in the same order, so
  // `all[index]` is the id of the title at `index`.
  const all = [...titles.keys()]
  // From [1, 2], a tap on 2 gives [1] and a tap on 3 gives [1, 2, 3]. `value` itself is not
  // changed.
  const toggle = (id: number) =>
    onChanged(value.includes(id) ? value.filter((it) => it !== id) : [...value, id])
  return (
    <div className={styles.panel}>
      {all.length === 0 ? (
        <EmptyLayout state={new Empty()} layoutHeight={emptyHeight} />
      ) : (
        <div className={styles.options}>
          <OptionButtonGridWidget
            titles={[...titles.values()]}
            selectedIndexes={value.map((id) => all.indexOf(id))}
            onTap={(index) => toggle(all[index]!)}
          />
        </div>
      )}
      <div className={styles.actions}>
        <button type="button" onClick={onClose}>
          {texts.close}
        </button>
        <button type="button" onClick={() => onChanged(all)}>
          {texts.selectAll}
        </button>
        <button type="button" onClick={() => onChanged(all.filter((id) => !value.includes(id)))}>
          {texts.invert}
        </button>
        <button type="button" className={styles.confirm} onClick={onConfirm}>
          {texts.confirm}
        </button>
      </div>
    </div>
  )
}
