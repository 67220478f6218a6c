import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import buttons from '#/ui/theme/button.module.css'
import { showAsDropDown } from '#/ui/view_kit/popup/show_as_drop_down.tsx'
import { SingleSelectionDropdownView } from '#/ui/view_kit/popup/single_selection_dropdown_view.tsx'
import styles from './dropdown_menu_outline_button.module.css'

interface Props<T> {
  /** The text of the button, usually that of the selected item. */
  text: string
  /** Without items the button opens nothing. */
  items?: readonly T[]
  value?: T
  itemTextBuilder: (item: T) => string
  /** Called with undefined if the user closes the list without choosing. */
  onChanged: (value: T | undefined) => void
  /** The distance between the button and the list. */
  dropdownOffset?: number
}

export function DropdownMenuOutlineButton<T>(props: Props<T>) {
  const { text, items, value, itemTextBuilder, onChanged, dropdownOffset } = props
  const [isOpen, setIsOpen] = useState(false)

  const open = async (button: Element) => {
    if (!items) return
    setIsOpen(true)
    const choice = await showAsDropDown<T>(
      button,
      (close) => (
        <SingleSelectionDropdownView
          items={items}
          selectedItem={value}
          titleBuilder={itemTextBuilder}
          onTap={close}
        />
      ),
      { offset: dropdownOffset },
    )
    setIsOpen(false)
    onChanged(choice)
  }

  return (
    <button
      type="button"
      className={`${buttons.dropdown} ${styles.button}`}
      aria-haspopup="listbox"
      aria-expanded={isOpen}
      disabled={!items}
      onClick={(event) => open(event.currentTarget)}
    >
      <span className={styles.text}>{text}</span>
      <ChevronDown size={16} />
    </button>
  )
}
