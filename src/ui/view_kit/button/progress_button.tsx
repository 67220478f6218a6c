import { type ReactNode, useState } from 'react'
import buttons from '#/ui/theme/button.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './progress_button.module.css'

const looks = { elevated: buttons.filled, text: buttons.text, outlined: buttons.outlined }

export type ProgressButtonType = keyof typeof looks

// biome-ignore lint/suspicious/noConfusingVoidType: most actions return nothing.
type FollowUp = (() => void) | undefined | void

interface Props {
  children: ReactNode
  /**
   * The action. It may return a function that runs when the button is idle again. Without an action the button is
   * disabled.
   */
  onPressed?: () => Promise<FollowUp>
  type?: ProgressButtonType
}

/** A button as wide as its parent. While its action runs, it shows a spinner and ignores taps. */
export function ProgressButton({ children, onPressed, type = 'elevated' }: Props) {
  const [isProcessing, setIsProcessing] = useState(false)

  const press = async () => {
    if (isProcessing || !onPressed) return
    setIsProcessing(true)
    const followUp = await onPressed().finally(() => setIsProcessing(false))
    followUp?.()
  }

  return (
    <button
      type="button"
      className={`${looks[type]} ${styles.button}`}
      disabled={!onPressed}
      aria-busy={isProcessing}
      onClick={press}
    >
      {isProcessing && <Spinner size={13} />}
      {children}
    </button>
  )
}
