/*
 * Shows the popups that open from a button or a long press. Each Example keeps the last choice in
 * state and prints it beside or inside the element that was pressed, except for the drop-down,
 * which only closes again. The menus differ in what they report: the popup button passes the
 * chosen item, the message menu its position, and the overlay leaves everything to the buttons
 * that it is given.
 */
import { Ellipsis } from 'lucide-react'
import { useState } from 'react'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import { CustomPopupMenuButton } from '#/ui/view_kit/popup/custom_popup_menu_button.tsx'
import { LongPressArea } from '#/ui/view_kit/popup/long_press_area.tsx'
import { LongPressOverlay } from '#/ui/view_kit/popup/long_press_overlay.tsx'
import { MessageActionMenu } from '#/ui/view_kit/popup/message_action_menu.tsx'
import { showAsDropDown } from '#/ui/view_kit/popup/show_as_drop_down.tsx'

const menuSection: Section = {
  CustomPopupMenuButton: {
    use: 'A button that opens a few actions, mostly at the end of a bar.',
    // The items are plain strings, so `itemBuilder` returns them unchanged and the setter can take
    // the selected one directly as the text to print.
    Example: () => {
      const [done, setDone] = useState('')
      return (
        <div className={styles.row}>
          <CustomPopupMenuButton
            label="更多"
            items={['分享', '刷新', '复制链接']}
            itemBuilder={(item) => item}
            onSelected={setDone}
          >
            <span className={bars.iconButton}>
              <Ellipsis />
            </span>
          </CustomPopupMenuButton>
          <output>{done}</output>
        </div>
      )
    },
  },
  showAsDropDown: {
    use: 'Opens anything below a button, over the whole width: a filter, a calendar.',
    // `currentTarget` is the button that holds the handler, whatever was hit inside it, and it is
    // what the panel is placed under. It has to be read while the event is being handled, as it is
    // cleared afterwards. The panel ends when its content calls `close`.
    Example: () => (
      <div className={styles.row}>
        <button
          type="button"
          className={buttons.outlined}
          onClick={(event) =>
            void showAsDropDown(event.currentTarget, (close) => (
              <button type="button" className={buttons.text} onClick={() => close()}>
                关闭
              </button>
            ))
          }
        >
          筛选
        </button>
      </div>
    ),
  },
  LongPressOverlay: {
    use: 'A long press covers a row of a list with its actions.',
    // The actions are drawn by this Example and not by the overlay, so each button has to close
    // the overlay itself.
    Example: () => {
      const [done, setDone] = useState('')
      return (
        <LongPressOverlay
          positionKey="0"
          overlayBuilder={(hide) => (
            <div className={styles.actions}>
              {['关注', '置顶', '笔记'].map((action) => (
                <button
                  key={action}
                  type="button"
                  onClick={() => {
                    // Hides the actions before the result is written, because the result appears
                    // in the row that they cover.
                    hide()
                    setDone(action)
                  }}
                >
                  {action}
                </button>
              ))}
            </div>
          )}
        >
          <p className={styles.text}>阿森纳 2 : 1 利物浦（长按）{done}</p>
        </LongPressOverlay>
      )
    },
  },
  MessageActionMenu: {
    use: 'A long press on a message offers a few actions beside the finger.',
    Example: () => {
      const actions = ['举报', '屏蔽', '复制']
      // Position in `actions`, undefined until something is chosen. The check below compares with
      // undefined because 0 is a valid choice: a plain `done &&` would print 0 for 举报 and not its
      // name.
      const [done, setDone] = useState<number>()
      return (
        <MessageActionMenu actions={actions} onSelected={setDone}>
          <p className={styles.text}>好球！（长按）{done !== undefined && actions[done]}</p>
        </MessageActionMenu>
      )
    },
  },
  LongPressArea: {
    use: 'Reacts to a long press, for everything that the two above don’t cover.',
    // The area only reports the press. What follows from it, here a counter, is up to the caller.
    Example: () => {
      const [count, setCount] = useState(0)
      return (
        <LongPressArea onLongPress={() => setCount(count + 1)}>
          <p className={styles.text}>长按了 {count} 次</p>
        </LongPressArea>
      )
    },
  },
}
export default menuSection
