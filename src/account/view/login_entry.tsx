import type { ReactNode } from 'react'
import { accountTexts } from '#/account/intl/account_texts.ts'
import badges from '#/account/view/social_badge.module.css'
import { useTexts } from '#/core/intl/texts.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './login_entry.module.css'

interface Props {
  title: string
  icon: ReactNode
  kind: 'visitor' | 'wechat' | 'qq' | 'weibo'
  /** Until the user has agreed to the terms, a tap only reminds them. */
  isAgreed: boolean
  isBusy: boolean
  onTap: () => void
}

/** The button for one of the ways to log in without a phone number. */
export function LoginEntry({ title, icon, kind, isAgreed, isBusy, onTap }: Props) {
  const texts = useTexts(accountTexts)
  const prompt = usePrompt()
  return (
    <button
      type="button"
      className={styles.entry}
      disabled={isBusy}
      onClick={() => (isAgreed ? onTap() : prompt.show(texts.checkedPrivacyTips))}
    >
      <span className={badges.badge} data-kind={kind}>
        {isBusy ? <Spinner /> : icon}
      </span>
      {title}
    </button>
  )
}
