/*
 * Moves an account to another phone number in one request that carries two message codes. The user
 * first gets a code on the present number, and that code is then needed to request the one for the
 * new number. The entries share one `form` state, and both code fields and the form share one
 * `submission`. Sending the change is left to `submit` from `useCredentialChange`, so this page
 * has no step of its own after the request.
 */
import { Smartphone } from 'lucide-react'
import { useState } from 'react'
import { CountDown } from '#/account/bloc/count_down.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { fullPhone, type TypedPhone } from '#/account/type/phone_area.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import fields from '#/account/view/field/field.module.css'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import { PhoneField } from '#/account/view/field/phone_field.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useCredentialChange } from '#/member/hook/use_credential_change.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import styles from './modify_phone_page.module.css'

/**
 * `phoneArea` and `phone` from `TypedPhone` describe the new number. The present one isn't part of
 * the form, as it is read from the current user.
 */
interface Form extends TypedPhone {
  /** The code that was sent to the present phone number. */
  readonly oldCode: string
  /**
   * The code that was sent to the new phone number.
   */
  readonly newCode: string
}

/**
 * Binds another phone number. A code sent to the present number proves that the account is the user's, and a code sent
 * to the new number proves that this is theirs too.
 */
export function ModifyPhonePage() {
  const texts = useTexts(personalFileTexts)
  const { currentUser } = useUserLoginStatus()
  const memberService = useService(IMemberService)
  // Each code has its own countdown, because the two are requested one after the other and the
  // second must not wait for the first one's countdown.
  const oldCountDown = useBloc(() => new CountDown())
  const newCountDown = useBloc(() => new CountDown())
  const { submission, submit } = useCredentialChange()
  const [form, setForm] = useState<Form>({ phoneArea: '+86', phone: '', oldCode: '', newCode: '' })
  // Spreads the `form` of this render, so one event must report its changes in a single call.
  const change = (part: Partial<Form>) => setForm({ ...form, ...part })
  const { phone, oldCode, newCode } = form
  // The new number's code can't be requested until `oldCode` is filled in, as
  // `getNewPhoneMessageCode` sends it along. Here that means not empty; whether it is right is for
  // the service to say. In `modifyPhone` the old code comes before the number and the new code
  // after it. Both codes are strings, so the compiler wouldn't notice if they were swapped.
  return (
    <AccountPage title={texts.meModifyPhonePageTitle}>
      <AccountForm
        form={submission}
        isComplete={phone !== '' && oldCode !== '' && newCode !== ''}
        onSubmit={() => void submit(() => memberService.modifyPhone(oldCode, fullPhone(form), newCode))}
      >
        <h2 className={styles.title}>{texts.meModifyPhoneSubTitleOldPhone.trim()}</h2>
        <div className={fields.field}>
          <Smartphone size={20} className={fields.icon} />
          {currentUser?.handset}
        </div>
        <MessageCodeField
          onChanged={(oldCode) => change({ oldCode })}
          maySend={Boolean(currentUser?.handset)}
          countDown={oldCountDown}
          send={() => memberService.getOldPhoneMessageCode()}
          form={submission}
        />
        <h2 className={styles.title}>{texts.meModifyPhoneSubTitleNewPhone}</h2>
        <PhoneField phoneArea={form.phoneArea} onChanged={change} />
        <MessageCodeField
          onChanged={(newCode) => change({ newCode })}
          maySend={phone !== '' && oldCode !== ''}
          countDown={newCountDown}
          send={() => memberService.getNewPhoneMessageCode(fullPhone(form), oldCode)}
          form={submission}
        />
      </AccountForm>
    </AccountPage>
  )
}
