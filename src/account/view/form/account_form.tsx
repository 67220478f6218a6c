import type { FormEvent, ReactNode } from 'react'
import type { FormSubmission } from '#/account/hook/use_form_submission.ts'
import { formTexts } from '#/account/intl/form_texts.ts'
import { SubmitButton } from '#/account/view/submit_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import styles from './account_form.module.css'

interface Props {
  form: FormSubmission
  /** Whether everything is filled in. Whether it is correct is for the server to say. */
  isComplete: boolean
  onSubmit: () => void
  submitText?: string
  /** What the form costs if it spends the user's coins. */
  price?: string
  /** The fields of the form. */
  children: ReactNode
  /** Stands below the button. */
  footer?: ReactNode
}

/** A form with its fields, a line for errors and the button that sends it. */
export function AccountForm({ form, isComplete, onSubmit, submitText, price, children, footer }: Props) {
  const { meSubmit } = useTexts(formTexts)
  const submit = (event: FormEvent) => {
    event.preventDefault()
    const { activeElement } = document
    // Closes the phone's keyboard.
    if (activeElement instanceof HTMLElement) activeElement.blur()
    onSubmit()
  }
  return (
    <form className={styles.form} onSubmit={submit} onInput={form.clearError}>
      {children}
      <p role="alert" className={styles.error}>
        {form.error}
      </p>
      <SubmitButton price={price} isBusy={form.isBusy} disabled={!isComplete}>
        {submitText ?? meSubmit}
      </SubmitButton>
      {footer}
    </form>
  )
}
