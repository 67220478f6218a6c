import { useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { PhoneBloc } from '#/member/bloc/phone_bloc.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { SendCodeButton } from '#/member/view/field/send_code_button.tsx'
import styles from './field.module.css'

/** The code that the person has received by phone, and the button that sends it. */
export function MessageCodeField({ bloc, onSend }: { bloc: PhoneBloc; onSend: () => Promise<void> }) {
  const texts = useTexts(loginTexts)
  const input = useRef<HTMLInputElement>(null)
  const send = async () => {
    await onSend()
    // There the keyboard offers the code as soon as it has come.
    if (bloc.countDown.secondsLeft.value > 0) input.current?.focus()
  }
  return (
    <div className={styles.field}>
      <input
        ref={input}
        className={styles.input}
        type="text"
        inputMode="numeric"
        autoComplete="one-time-code"
        aria-label={texts.meModifyPhoneMessageCode}
        placeholder={texts.meModifyPhoneMessageCode}
        defaultValue={bloc.form.value.messageCode}
        onChange={({ target }) => {
          target.value = target.value.replace(/\D/g, '')
          bloc.change({ messageCode: target.value })
        }}
      />
      <SendCodeButton bloc={bloc} countDownText={(seconds) => `${seconds}${texts.meSeconds}`} onSend={send} />
    </div>
  )
}
