import { useState } from 'react'
import type { CountDown } from '#/account/bloc/count_down.ts'
import type { FormSubmission } from '#/account/hook/use_form_submission.ts'
import { formTexts } from '#/account/intl/form_texts.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import buttons from '#/ui/theme/button.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './field.module.css'

export interface CodeRequest {
  /** Whether all that the request needs is filled in. */
  maySend: boolean
  /** Starts when the server has sent a code. */
  countDown: CountDown
  send: () => Promise<Result>
  /** Shows why no code was sent. */
  form: Pick<FormSubmission, 'showFailure' | 'clearError'>
}

interface Props extends CodeRequest {
  /** The button's text while the user waits for the next code. */
  countDownText: (seconds: number) => string
  onSent: () => void
}

/** The button that has an SMS code sent. */
export function SendCodeButton({ maySend, countDown, send, form, countDownText, onSent }: Props) {
  const texts = useTexts(formTexts)
  const prompt = usePrompt()
  const secondsLeft = useSubject(countDown.secondsLeft)
  const [isSending, setIsSending] = useState(false)
  const press = async () => {
    setIsSending(true)
    form.clearError()
    const result = await send().catch(Failure.from)
    setIsSending(false)
    if (result instanceof Failure) return form.showFailure(result)
    countDown.start()
    prompt.show(result.message)
    onSent()
  }
  return (
    <button
      type="button"
      className={`${buttons.text} ${styles.send}`}
      disabled={isSending || !maySend || secondsLeft > 0}
      aria-busy={isSending}
      onClick={press}
    >
      {isSending && <Spinner size={14} />}
      {secondsLeft > 0 ? countDownText(secondsLeft) : texts.meModifyPhoneGetMessageCode}
    </button>
  )
}
