import { flip, type Middleware, offset, shift } from '@floating-ui/react'
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { useBackHandler } from '#/framework/vq_router2/use_router.ts'
import { frameOf, Placed } from '#/ui/view_kit/popup/placed.tsx'
import { useArrowKeys } from '#/ui/view_kit/popup/use_arrow_keys.ts'
import { usePopup } from '#/ui/view_kit/popup/use_popup.ts'
import styles from './custom_popup_menu_button.module.css'

interface Props<T> {
  /** The content of the button. */
  children: ReactNode
  items: readonly T[]
  /** Returns a text or a view for an item. An item without either is left out. */
  itemBuilder: (item: T) => ReactNode
  onSelected: (item: T) => void
  /** The width of the menu. By default it is as wide as its items. */
  width?: number
  /** The name for screen readers, if the button has no text. */
  label?: string
}

/** A button that opens a dark menu with actions. A tap beside the menu closes it and still reaches the page. */
export function CustomPopupMenuButton<T>(props: Props<T>) {
  const { children, items, itemBuilder, onSelected, width, label } = props
  const button = useRef<HTMLButtonElement>(null)
  const { isOpen, open, close } = usePopup()

  const show = () =>
    open(
      (close) => (
        <Menu anchor={button.current!} width={width} onClose={close}>
          {items.map((item, index) => {
            const view = itemBuilder(item)
            return (
              (view ?? false) !== false && (
                <button
                  // biome-ignore lint/suspicious/noArrayIndexKey: the menu stays as it is while it is open.
                  key={index}
                  type="button"
                  role="menuitem"
                  className={styles.item}
                  onClick={() => {
                    close()
                    onSelected(item)
                  }}
                >
                  {typeof view === 'string' ? <span className={styles.text}>{view}</span> : view}
                </button>
              )
            )
          })}
        </Menu>
      ),
      { barrier: 'none' },
    )

  return (
    <button
      ref={button}
      type="button"
      aria-haspopup="menu"
      aria-expanded={isOpen}
      aria-label={label}
      onClick={isOpen ? close : show}
    >
      {children}
    </button>
  )
}

interface MenuProps {
  anchor: Element
  width?: number
  onClose: () => void
  children: ReactNode
}

function Menu({ anchor, width, onClose, children }: MenuProps) {
  const menu = useRef<HTMLDivElement>(null)
  useArrowKeys(menu)
  useBackHandler(true, onClose)
  const closeFromBeside = useEffectEvent(({ target }: PointerEvent) => {
    // A tap on the button is left out, because its own click handler closes the menu.
    if (![anchor, menu.current!].some((element) => element.contains(target as Node))) onClose()
  })
  const close = useEffectEvent(onClose)
  useEffect(() => {
    const listen = (event: PointerEvent) => closeFromBeside(event)
    // A web page inside the app gets its taps alone. The app only notices that it loses the focus.
    const listenToFocus = () => close()
    addEventListener('pointerdown', listen, true)
    addEventListener('blur', listenToFocus)
    return () => {
      removeEventListener('pointerdown', listen, true)
      removeEventListener('blur', listenToFocus)
    }
  }, [])

  return (
    <>
      <div className={styles.shade} />
      <Placed anchor={anchor} middleware={middleware} className={styles.menu}>
        <div ref={menu} role="menu" className={styles.items} style={{ width }}>
          {children}
        </div>
      </Placed>
    </>
  )
}

const pointer: Middleware = {
  name: 'pointer',
  fn: ({ x, placement, rects: { reference }, elements: { floating } }) => {
    floating.style.setProperty('--pointer', `${reference.x + reference.width / 2 - x}px`)
    floating.dataset.placement = placement
    return {}
  },
}

const middleware = [
  offset(8),
  flip((state) => ({ boundary: frameOf(state) })),
  shift((state) => ({ boundary: frameOf(state), padding: 12 })),
  pointer,
]
