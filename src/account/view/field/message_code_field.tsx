import { useRef } from 'react'
import { formTexts } from '#/account/intl/form_texts.ts'
import { type CodeRequest, SendCodeButton } from '#/account/view/field/send_code_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import styles from './field.module.css'

interface Props extends CodeRequest {
  defaultCode?: string
  onChanged: (code: string) => void
}

/** The code that the person has received by phone, and the button that has it sent. */
export function MessageCodeField({ defaultCode, onChanged, ...request }: Props) {
  const texts = useTexts(formTexts)
  const input = useRef<HTMLInputElement>(null)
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
        defaultValue={defaultCode}
        onChange={({ target }) => {
          target.value = target.value.replace(/\D/g, '')
          onChanged(target.value)
        }}
      />
      <SendCodeButton
        {...request}
        countDownText={(seconds) => `${seconds}${texts.meSeconds}`}
        // There the keyboard offers the code as soon as it has come.
        onSent={() => input.current?.focus()}
      />
    </div>
  )
}
