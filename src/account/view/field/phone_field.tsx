import { Smartphone } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { type PhoneArea, type PhoneForm, phoneAreas, withoutBlanks } from '#/member/bloc/phone_bloc.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'
import styles from './field.module.css'

interface Props {
  phoneArea: PhoneArea
  /** What the field starts with. */
  defaultPhone?: string
  onChanged: (change: Partial<Pick<PhoneForm, 'phone' | 'phoneArea'>>) => void
  showIcon?: boolean
}

export function PhoneField({ phoneArea, defaultPhone, onChanged, showIcon = true }: Props) {
  const texts = useTexts(loginTexts)
  const hint = phoneArea === '其他' ? texts.meAreaOtherHint : texts.mePhoneHint
  return (
    <div className={styles.field}>
      {showIcon && <Smartphone size={20} className={styles.icon} />}
      <DropdownMenuOutlineButton
        text={phoneArea}
        items={phoneAreas}
        value={phoneArea}
        itemTextBuilder={(area) => area}
        onChanged={(area) => area && onChanged({ phoneArea: area })}
        dropdownOffset={12}
      />
      <input
        className={styles.input}
        type="tel"
        autoComplete={phoneArea === '其他' ? 'tel' : 'tel-national'}
        aria-label={hint}
        placeholder={hint}
        defaultValue={defaultPhone}
        onChange={(event) => onChanged({ phone: withoutBlanks(event.target.value) })}
      />
    </div>
  )
}
