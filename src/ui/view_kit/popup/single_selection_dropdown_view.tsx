import { Check } from 'lucide-react'
import { useRef } from 'react'
import { useArrowKeys } from '#/ui/view_kit/popup/use_arrow_keys.ts'
import styles from './single_selection_dropdown_view.module.css'

interface Props<T> {
  items: readonly T[]
  selectedItem: T | undefined
  titleBuilder: (item: T) => string
  onTap: (item: T) => void
}

/** The choices of a drop-down button, in two columns. */
export function SingleSelectionDropdownView<T>({ items, selectedItem, titleBuilder, onTap }: Props<T>) {
  const list = useRef<HTMLDivElement>(null)
  useArrowKeys(list, 2)
  return (
    <div ref={list} role="listbox" className={styles.list}>
      {items.map((item, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes while it is open.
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
