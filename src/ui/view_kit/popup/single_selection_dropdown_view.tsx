import { Check } from 'lucide-react'
import styles from './single_selection_dropdown_view.module.css'

interface Props<T> {
  items: readonly T[]
  selectedItem: T | undefined
  titleBuilder: (item: T) => string
  onTap: (item: T) => void
}

/** The choices of a dropdown button, two to a row. */
export function SingleSelectionDropdownView<T>({ items, selectedItem, titleBuilder, onTap }: Props<T>) {
  return (
    <div role="listbox" className={styles.list}>
      {items.map((item, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: the list stays as it is while it is open.
          key={index}
          type="button"
          role="option"
          className={styles.item}
          aria-selected={item === selectedItem}
          onClick={() => onTap(item)}
        >
          <span className={styles.title}>{titleBuilder(item)}</span>
          {item === selectedItem && <Check size={20} />}
        </button>
      ))}
    </div>
  )
}
