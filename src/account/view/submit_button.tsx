import type { ComponentProps } from 'react'
import buttons from '#/ui/theme/button.module.css'
import { SpendButton } from '#/ui/view_kit/button/spend_button.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './submit_button.module.css'

interface Props extends ComponentProps<'button'> {
  isBusy?: boolean
  /** What the form costs if it spends the user's coins. */
  price?: string
}

/** The main button of a form. Inside a `form` element, the keyboard's own button submits too. */
export function SubmitButton({ isBusy = false, price, disabled, children, ...button }: Props) {
  const Button = price === undefined ? 'button' : SpendButton
  return (
    <Button
      price={price}
      type="submit"
      {...button}
      className={`${buttons.filled} ${styles.button}`}
      disabled={disabled || isBusy}
      aria-busy={isBusy}
    >
      {isBusy && <Spinner size={16} />}
      {children}
    </Button>
  )
}
