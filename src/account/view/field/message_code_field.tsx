import { MessageSquareText } from 'lucide-react'
import { useRef } from 'react'
import { formTexts } from '#/account/intl/form_texts.ts'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { type CodeRequest, SendCodeButton } from '#/account/view/field/send_code_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import styles from './field.module.css'

interface Props extends CodeRequest {
  hint?: string
  defaultCode?: string
  maxLength?: number
  onChanged: (code: string) => void
  showIcon?: boolean
}

/** The input for an SMS code, with the button that has the code sent. */
export function MessageCodeField({
  hint,
  defaultCode,
  maxLength,
  onChanged,
  showIcon = true,
  ...request
}: Props) {
  const texts = useTexts(formTexts)
  const input = useRef<HTMLInputElement>(null)
  const label = hint ?? texts.meModifyPhoneMessageCode
  return (
    <div className={styles.field}>
      {showIcon && <MessageSquareText size={20} className={styles.icon} />}
      <FieldInput
        ref={input}
        inputMode="numeric"
        autoComplete="one-time-code"
        hint={label}
        defaultValue={defaultCode}
        onChange={({ target }) => {
          target.value = target.value.replace(/\D/g, '').slice(0, maxLength)
          onChanged(target.value)
        }}
      />
      <SendCodeButton
        {...request}
        countDownText={(seconds) => `${seconds}${texts.meSeconds}`}
        // With the focus in the input, the keyboard offers the code as soon as it has arrived.
        onSent={() => input.current?.focus()}
      />
    </div>
  )
}
