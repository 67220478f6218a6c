import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { isMessageCodeEnabled, type PhoneBloc } from '#/member/bloc/phone_bloc.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import buttons from '#/ui/theme/button.module.css'
import styles from './field.module.css'

interface Props {
  bloc: PhoneBloc
  /** While the person waits for the next code. */
  countDownText: (seconds: number) => string
  onSend: () => Promise<void>
}

/** Sends an SMS code, which takes the phone number and the code off the picture. */
export function SendCodeButton({ bloc, countDownText, onSend }: Props) {
  const texts = useTexts(loginTexts)
  const form = useSubject(bloc.form)
  const secondsLeft = useSubject(bloc.countDown.secondsLeft)
  const [isSending, setIsSending] = useState(false)
  const send = async () => {
    setIsSending(true)
    await onSend()
    setIsSending(false)
  }
  return (
    <button
      type="button"
      className={`${buttons.text} ${styles.send}`}
      disabled={isSending || !isMessageCodeEnabled(form, secondsLeft)}
      onClick={send}
    >
      {secondsLeft > 0 ? countDownText(secondsLeft) : texts.meModifyPhoneGetMessageCode}
    </button>
  )
}
