/*
 * Shows the buttons of the kit, from plain looks to those that wait for work, guard a payment or
 * animate. Nothing here reaches a server: the work is a mere wait, and prices and follow states
 * live in the example that shows them. The examples therefore start afresh whenever they are
 * mounted again.
 */
import { useState } from 'react'
import { wait } from '#/framework/vq/wait.ts'
import { Web } from '#/pages/web.ts'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import buttons from '#/ui/theme/button.module.css'
import { BounceButton } from '#/ui/view_kit/button/bounce_button.tsx'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { ProgressButton } from '#/ui/view_kit/button/progress_button.tsx'
import { SpendButton } from '#/ui/view_kit/button/spend_button.tsx'
import { StatusButton } from '#/ui/view_kit/control/status_button.tsx'
import { showReactionBubble } from '#/ui/view_kit/popup/reaction_bubble_overlay.tsx'

/**
 * Returns the promise of the wait, which gives `ProgressButton` something to wait for. Each press
 * starts a new one.
 */
const work = () => wait(2000)

const buttonSection: Section = {
  'button.module.css': {
    use: 'The looks of a plain button that acts at once.',
    // The names of the looks are the class names in the stylesheet as well as the labels, so a
    // renamed class must be renamed here too. Three looks, enabled and disabled, give six buttons.
    // The two check buttons below share `isChosen` and flip together.
    Example: () => {
      const [isChosen, setIsChosen] = useState(true)
      return (
        <>
          {[false, true].map((isDisabled) => (
            <div key={`${isDisabled}`} className={styles.row}>
              {(['filled', 'outlined', 'text'] as const).map((look) => (
                <button key={look} type="button" className={buttons[look]} disabled={isDisabled}>
                  {look}
                </button>
              ))}
            </div>
          ))}
          <div className={styles.row}>
            {(['check', 'primaryCheck'] as const).map((look) => (
              <button
                key={look}
                type="button"
                className={buttons[look]}
                aria-pressed={isChosen}
                onClick={() => setIsChosen(!isChosen)}
              >
                {look}
              </button>
            ))}
          </div>
        </>
      )
    },
  },
  PageLink: {
    use: 'Everything that opens a page when it is tapped: a name, a picture, a whole row.',
    Example: () => (
      <PageLink page={new Web({ url: '/account/privacy' })} className={buttons.outlined}>
        个人信息保护指引
      </PageLink>
    ),
  },
  ProgressButton: {
    use: 'Sends something and waits for the answer. Meanwhile it shows a spinner and ignores taps.',
    // The last button has no `onPressed`, which shows the look of a button that can't be used.
    Example: () => (
      <>
        <ProgressButton onPressed={work}>登录</ProgressButton>
        <ProgressButton type="outlined" onPressed={work}>
          保存
        </ProgressButton>
        <ProgressButton type="text">不可用</ProgressButton>
      </>
    ),
  },
  SpendButton: {
    use: 'Spends coins or tickets. It takes no hasty taps after it has appeared, or has got a new price.',
    Example: () => {
      // Each accepted tap raises the price by one, from 8 to 9 and so on. That brings about the
      // new price after which the button refuses hasty taps, so the pause can be tried again and
      // again.
      const [price, setPrice] = useState(8)
      return (
        <SpendButton price={price} className={buttons.filled} onClick={() => setPrice(price + 1)}>
          支付{price}球币
        </SpendButton>
      )
    },
  },
  StatusButton: {
    use: 'Shows a state and changes it. It can stand in a row that reacts to taps. To follow people, use FollowButton.',
    Example: () => {
      // Belongs to the first button alone, which is highlighted while there is still something to
      // do, that is, before following. The other two have fixed states, filled and busy, and their
      // taps do nothing.
      const [isFollowed, setIsFollowed] = useState(false)
      return (
        <div className={styles.row}>
          <StatusButton
            title={isFollowed ? '已关注' : '+ 关注'}
            isHighlighted={!isFollowed}
            minWidth={60}
            onTap={() => setIsFollowed(!isFollowed)}
          />
          <StatusButton title="关注" isHighlighted isFilled onTap={() => {}} />
          <StatusButton title="关注" isHighlighted isBusy onTap={() => {}} />
        </div>
      )
    },
  },
  BounceButton: {
    use: 'For applause and likes. It bounces when it is tapped.',
    Example: () => (
      <div className={styles.row}>
        <BounceButton onTap={() => {}}>👍 赞</BounceButton>
      </div>
    ),
  },
  showReactionBubble: {
    use: 'Lets a picture fly up from the button that was tapped.',
    // `BounceButton` hands its own element to `onTap`, and the bubble needs that element to know
    // where to start.
    Example: () => (
      <div className={styles.row}>
        <BounceButton label="加油" onTap={(button) => showReactionBubble('👏', button)}>
          👏
        </BounceButton>
      </div>
    ),
  },
}
export default buttonSection
