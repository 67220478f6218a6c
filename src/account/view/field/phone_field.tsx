/*
 * Joins a menu of phone areas with an input for the number. The parent holds the chosen area and
 * passes it back in, while the browser's input keeps the number as typed.
 */
import { Smartphone } from 'lucide-react'
import { formTexts } from '#/account/intl/form_texts.ts'
import { phoneAreas, type TypedPhone, withoutBlanks } from '#/account/type/phone_area.ts'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'
import styles from './field.module.css'

interface Props {
  phoneArea: TypedPhone['phoneArea']
  /** The number that the input starts with. */
  defaultPhone?: string
  /**
   * Gets only the part that changed, so the parent must merge it with the rest. Typing 138 0000
   * 0001 reports just the phone, as 13800000001.
   */
  onChanged: (change: Partial<TypedPhone>) => void
  showIcon?: boolean
}

export function PhoneField({ phoneArea, defaultPhone, onChanged, showIcon = true }: Props) {
  const texts = useTexts(formTexts)
  // For 其他 the area code is typed with the number, so the hint differs, and autofill is asked for
  // the full number below.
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
      <FieldInput
        type="tel"
        autoComplete={phoneArea === '其他' ? 'tel' : 'tel-national'}
        hint={hint}
        defaultValue={defaultPhone}
        onChange={(event) => onChanged({ phone: withoutBlanks(event.target.value) })}
      />
    </div>
  )
}
