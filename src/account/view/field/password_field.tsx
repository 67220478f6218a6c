/*
 * A password input with one button that empties it and one that shows or hides the text. The
 * browser's input holds the text itself, and the parent hears of each change through onChanged.
 * The only state kept here is whether the text is hidden.
 */
import { CircleX, Eye, EyeOff, LockKeyhole } from 'lucide-react'
import { useRef, useState } from 'react'
import { formTexts } from '#/account/intl/form_texts.ts'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import bars from '#/ui/theme/bar.module.css'
import styles from './field.module.css'

interface Props {
  hint: string
  onChanged: (password: string) => void
  /** Whether the user chooses a new password here. Password managers then don't fill in the old one. */
  isNew?: boolean
  /**
   * Only the text to start with. To the parent it isn't reported through onChanged.
   */
  defaultPassword?: string
  showIcon?: boolean
}

export function PasswordField({ hint, onChanged, isNew = false, defaultPassword, showIcon = true }: Props) {
  const texts = useTexts(formTexts)
  const [isHidden, setIsHidden] = useState(true)
  const input = useRef<HTMLInputElement>(null)
  // Setting the value from code triggers no change event in React, so the parent must be told
  // separately, or it would keep the old password. The focus returns to the input for typing anew.
  const clear = () => {
    input.current!.value = ''
    input.current!.focus()
    onChanged('')
  }
  return (
    <div className={styles.field}>
      {showIcon && <LockKeyhole size={20} className={styles.icon} />}
      <FieldInput
        ref={input}
        type={isHidden ? 'password' : 'text'}
        autoComplete={isNew ? 'new-password' : 'current-password'}
        autoCapitalize="off"
        spellCheck={false}
        hint={hint}
        defaultValue={defaultPassword}
        onChange={(event) => onChanged(event.target.value)}
      />
      <div className={styles.actions}>
        <button type="button" className={bars.iconButton} aria-label={texts.clear} onClick={clear}>
          <CircleX size={18} />
        </button>
        <button
          type="button"
          className={bars.iconButton}
          aria-label={isHidden ? texts.showPassword : texts.hidePassword}
          onClick={() => setIsHidden(!isHidden)}
        >
          {isHidden ? <EyeOff size={20} /> : <Eye size={20} />}
        </button>
      </div>
    </div>
  )
}
