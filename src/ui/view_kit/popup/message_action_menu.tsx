import { offset, shift, type VirtualElement } from '@floating-ui/react'
import { type ReactNode, useRef } from 'react'
import { LongPressArea } from '#/ui/view_kit/popup/long_press_area.tsx'
import { frameOf, Placed } from '#/ui/view_kit/popup/placed.tsx'
import { useArrowKeys } from '#/ui/view_kit/popup/use_arrow_keys.ts'
import { usePopup } from '#/ui/view_kit/popup/use_popup.ts'
import styles from './message_action_menu.module.css'

interface Props {
  actions: readonly string[]
  onSelected: (index: number) => void
  children: ReactNode
}

/** Puts the menu above the finger, but never outside the app's frame. */
const middleware = [offset(6), shift((state) => ({ boundary: frameOf(state), crossAxis: true, padding: 8 }))]

/** A message that shows a menu with a few actions after a long press. */
export function MessageActionMenu({ actions, onSelected, children }: Props) {
  const { open } = usePopup()

  const show = ({ x, y }: { x: number; y: number }) => {
    if (actions.length === 0) return
    const finger: VirtualElement = { getBoundingClientRect: () => new DOMRect(x, y) }
    void open(
      (close) => (
        <Placed anchor={finger} middleware={middleware} placement="top" className={styles.bubble}>
          <Actions
            actions={actions}
            onTap={(index) => {
              close()
              onSelected(index)
            }}
          />
          <svg width={6} height={4} viewBox="0 0 6 4" aria-hidden>
            <path d="M0 0h6L3 4z" fill="currentcolor" />
          </svg>
        </Placed>
      ),
      { barrier: 'clear' },
    )
  }
  return <LongPressArea onLongPress={show}>{children}</LongPressArea>
}

function Actions({ actions, onTap }: Pick<Props, 'actions'> & { onTap: (index: number) => void }) {
  const menu = useRef<HTMLDivElement>(null)
  useArrowKeys(menu)
  return (
    <div ref={menu} role="menu" className={styles.actions}>
      {actions.map((action, index) => (
        <button
          key={action}
          type="button"
          role="menuitem"
          className={styles.action}
          onClick={() => onTap(index)}
        >
          {action}
        </button>
      ))}
    </div>
  )
}
