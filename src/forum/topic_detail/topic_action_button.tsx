import type { ReactNode } from 'react'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './topic_action_button.module.css'

interface Props {
  icon: ReactNode
  isBusy?: boolean
  onTap: () => void
  children: string
}

/** The next step, be it to the hidden part or to more readers. */
export const TopicActionButton = ({ icon, isBusy = false, onTap, children }: Props) => (
  <button type="button" className={styles.button} aria-busy={isBusy} onClick={() => !isBusy && onTap()}>
    {isBusy ? <Spinner size={16} /> : icon}
    {children}
  </button>
)
