import type { ReactNode } from 'react'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './next_step_button.module.css'

interface Props {
  icon: ReactNode
  isBusy?: boolean
  onTap: () => void
  children: string
}

/** A button for what can be done with a topic now: unlock its hidden part, or bring it more readers. */
export const NextStepButton = ({ icon, isBusy = false, onTap, children }: Props) => (
  <button type="button" className={styles.button} aria-busy={isBusy} onClick={() => !isBusy && onTap()}>
    {isBusy ? <Spinner size={16} /> : icon}
    {children}
  </button>
)
