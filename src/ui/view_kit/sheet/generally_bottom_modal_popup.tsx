import { useLayoutEffect, useRef } from 'react'
import type { CloseLayer } from '#/framework/vq_router2/layer.ts'
import type { OpenLayer } from '#/framework/vq_router2/router_delegate.ts'
import surfaces from '#/ui/theme/surface.module.css'
import { useArrowKeys } from '#/ui/view_kit/popup/use_arrow_keys.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './generally_bottom_modal_popup.module.css'

export interface ModalPopupItem<T> {
  title: string
  value: T
  /** Whether this is the present choice. */
  isSelected?: boolean
}

/**
 * Opens a sheet with a list of choices. The result is the value of the tapped item. The `reason` stands above the
 * choices, for a sheet that the user hasn't asked for.
 */
export function showGenerallyBottomModalPopup<T>(
  items: readonly ModalPopupItem<T>[],
  { reason }: { reason?: string } = {},
): OpenLayer<T> {
  const content = (close: CloseLayer<T>) => <Choices items={items} reason={reason} close={close} />
  return showModalPopup<T>(content, { borderRadius: 16 })
}

interface Props<T> {
  items: readonly ModalPopupItem<T>[]
  reason: string | undefined
  close: CloseLayer<T>
}

function Choices<T>({ items, reason, close }: Props<T>) {
  const list = useRef<HTMLDivElement>(null)
  useArrowKeys(list)
  useLayoutEffect(() => {
    const selected = list.current!.querySelector<HTMLElement>('[aria-selected="true"]')
    if (selected) list.current!.scrollTop = selected.offsetTop - list.current!.clientHeight / 2
  }, [])
  return (
    <div className={surfaces.sheet}>
      {reason && <p className={styles.reason}>{reason}</p>}
      <div ref={list} className={styles.list} role="listbox">
        {items.map(({ title, value, isSelected = false }, index) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: the choices never change, and two may have the same title.
            key={index}
            type="button"
            role="option"
            aria-selected={isSelected}
            className={styles.item}
            onClick={() => close(value)}
          >
            {title}
          </button>
        ))}
      </div>
    </div>
  )
}
