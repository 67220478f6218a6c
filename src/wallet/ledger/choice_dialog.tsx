/*
 * Shows a modal list of options in a router layer and hands the tapped one back through the
 * layer's close function. The caller supplies the items and a function for their titles, so the
 * same dialog serves numbers and objects alike.
 */
import { Check } from 'lucide-react'
import { useRef } from 'react'
import type { CloseLayer } from '#/framework/vq_router2/layer.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import surfaces from '#/ui/theme/surface.module.css'
import { useArrowKeys } from '#/ui/view_kit/popup/use_arrow_keys.ts'
import styles from './choice_dialog.module.css'

interface Choices<T> {
  title: string
  items: readonly T[]
  /**
   * Compared with ===, so an object must be the very one in `items`; an equal copy would get no
   * check mark. With undefined, no item is marked unless it is undefined itself.
   */
  selectedItem: T | undefined
  titleBuilder: (item: T) => string
}

/** Opens a dialog with a list of choices. Its result is the tapped item. */
export const showChoiceDialog = <T,>(choices: Choices<T>): OpenLayer<T> =>
  router.showLayer<T>((close) => <ChoiceDialog {...choices} close={close} />)

/**
 * Tapping the item that is already selected closes the dialog with it too, so callers must cope
 * with an unchanged choice.
 */
function ChoiceDialog<T>({
  title,
  items,
  selectedItem,
  titleBuilder,
  close,
}: Choices<T> & { close: CloseLayer<T> }) {
  const list = useRef<HTMLDivElement>(null)
  useArrowKeys(list)
  return (
    <div className={`${surfaces.dialog} ${styles.dialog}`} role="dialog" aria-modal aria-label={title}>
      <h2>{title}</h2>
      <div ref={list} role="listbox" className={styles.list}>
        {items.map((item, index) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: the choices stay as they are while the dialog is open.
            key={index}
            type="button"
            role="option"
            aria-selected={item === selectedItem}
            onClick={() => close(item)}
          >
            {titleBuilder(item)}
            {item === selectedItem && <Check size={20} />}
          </button>
        ))}
      </div>
    </div>
  )
}
