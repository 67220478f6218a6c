import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import buttons from '#/ui/theme/button.module.css'
import { showAsDropDown } from '#/ui/view_kit/popup/show_as_drop_down.tsx'
import { SingleSelectionDropdownView } from '#/ui/view_kit/popup/single_selection_dropdown_view.tsx'
import styles from './dropdown_menu_outline_button.module.css'

interface Props<T> {
  /** Mostly that of the present choice. */
  text: string
  /** Without them the button opens nothing. */
  items?: readonly T[]
  value?: T
  itemTextBuilder: (item: T) => string
  /** Hears nothing when the choices were closed without one. */
  onChanged: (value: T | undefined) => void
  /** How far below the button its choices open. */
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
