import { Ellipsis } from 'lucide-react'
import { useState } from 'react'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import { BounceButton } from '#/ui/view_kit/button/bounce_button.tsx'
import { CustomPopupMenuButton } from '#/ui/view_kit/popup/custom_popup_menu_button.tsx'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'
import { LongPressOverlay } from '#/ui/view_kit/popup/long_press_overlay.tsx'
import { MessageActionMenu } from '#/ui/view_kit/popup/message_action_menu.tsx'
import { showReactionBubble } from '#/ui/view_kit/popup/reaction_bubble_overlay.tsx'
import { showAsDropDown } from '#/ui/view_kit/popup/show_as_drop_down.tsx'
import styles from './popups.module.css'

const years = [2026, 2025, 2024, 2023, 2022]

export default function Popups() {
  const [year, setYear] = useState<number>()
  const [done, setDone] = useState('')
  return (
    <div className={styles.groups}>
      <div className={styles.row}>
        <DropdownMenuOutlineButton
          text={year ? `${year} 年` : '全部年份'}
          items={years}
          value={year}
          itemTextBuilder={(year) => `${year} 年`}
          onChanged={(year) => year && setYear(year)}
        />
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
        <BounceButton label="加油" onTap={(button) => showReactionBubble('👏', button)}>
          👏
        </BounceButton>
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
      </div>
      <LongPressOverlay
        positionKey="0"
        overlayBuilder={(hide) => (
          <div className={styles.actions}>
            {['关注', '置顶', '笔记'].map((action) => (
              <button
                key={action}
                type="button"
                onClick={() => {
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
        <p className={styles.match}>阿森纳 2 : 1 利物浦（长按）</p>
      </LongPressOverlay>
      <MessageActionMenu actions={['举报', '屏蔽', '复制']} onSelected={(index) => setDone(`${index}`)}>
        <p className={styles.message}>好球！（长按）</p>
      </MessageActionMenu>
      <output>{done}</output>
    </div>
  )
}
