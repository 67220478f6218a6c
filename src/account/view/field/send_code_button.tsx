import { useState } from 'react'
import type { CountDown } from '#/account/bloc/count_down.ts'
import { formTexts } from '#/account/intl/form_texts.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import buttons from '#/ui/theme/button.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './field.module.css'

export interface CodeRequest {
  /** All that the request needs is filled in. */
  maySend: boolean
  /** Runs from when the server has sent a code. */
  countDown: CountDown
  send: () => Promise<Result>
  onFailure: (failure: Failure) => void
}

interface Props extends CodeRequest {
  /** While the person waits for the next code. */
  countDownText: (seconds: number) => string
  onSent: () => void
}

/** Has an SMS code sent. */
export function SendCodeButton({ maySend, countDown, send, onFailure, countDownText, onSent }: Props) {
  const texts = useTexts(formTexts)
  const prompt = usePrompt()
  const secondsLeft = useSubject(countDown.secondsLeft)
  const [isSending, setIsSending] = useState(false)
  const press = async () => {
    setIsSending(true)
    const result = await send().catch(Failure.from)
    setIsSending(false)
    if (result instanceof Failure) return onFailure(result)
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
