import type { ComponentProps } from 'react'
import buttons from '#/ui/theme/button.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './submit_button.module.css'

interface Props extends ComponentProps<'button'> {
  isBusy?: boolean
}

/** The main button of a form. Inside a `form` element, the keyboard's own button submits too. */
export function SubmitButton({ isBusy = false, disabled, children, ...button }: Props) {
  return (
    <button
      type="submit"
      {...button}
      className={`${buttons.filled} ${styles.button}`}
      disabled={disabled || isBusy}
      aria-busy={isBusy}
    >
      {isBusy && <Spinner size={16} />}
      {children}
    </button>
  )
}
