/*
 * Collects either a phone number with a password or just a user name, and hands them to a
 * registration that the caller has prepared. The type decides the title, the fields and when the
 * form counts as complete. An attempt without an outcome closes the page with true, and a success
 * closes it without a result before the success message appears.
 */
import { UserRound } from 'lucide-react'
import { useState } from 'react'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { fullPhone, type TypedPhone } from '#/account/type/phone_area.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import fields from '#/account/view/field/field.module.css'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { PasswordField } from '#/account/view/field/password_field.tsx'
import { PhoneField } from '#/account/view/field/phone_field.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { usePwdTips } from '#/member/hook/use_pwd_tips.ts'
import { useShowLoginSuccess } from '#/member/hook/use_show_login_success.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import type { Registration } from '#/member/service/registration.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/**
 * One state serves both types. The fields that the chosen type doesn't show keep their empty
 * initial values and are still passed on.
 */
interface Form extends TypedPhone {
  readonly password: string
  readonly userName: string
}

interface Props {
  type: BindOrCreateAccountType
  registration: Registration
}

/**
 * Connects the login with another app to an account: either to an existing one, or to a new one. The result is true if
 * the user has to log in with the other app once more.
 */
export function BindOrCreateAccountPage({ type, registration }: Props) {
  const texts = useTexts(loginTexts)
  const pwdTips = usePwdTips()
  const close = useClose<boolean>()
  const showLoginSuccess = useShowLoginSuccess()
  const prompt = usePrompt()
  const isBind = type === BindOrCreateAccountType.bind
  const [form, setForm] = useState<Form>({ phoneArea: '+86', phone: '', password: '', userName: '' })
  // Each field reports just its own part, and the spread keeps the rest. PhoneField hands over its
  // part directly, while the others wrap their text in an object first.
  const change = (part: Partial<Form>) => setForm({ ...form, ...part })
  const submission = useFormSubmission(texts.meLoginError)

  const submit = async () => {
    const { userName, password, phone } = form
    // An empty phone stays empty instead of going through fullPhone, which would otherwise get an
    // area without a number. This happens for a new account, where no phone field is shown.
    const choice = { type, userName, phone: phone && fullPhone(form), password }
    const success = await submission.submit(async (wanted) => {
      const outcome = await registration.attempt(choice, wanted)
      // Without an outcome, this registration can't be carried on. The true tells the code that
      // waits for the page that the login with the other app has to start again.
      if (!outcome) {
        prompt.show(texts.loginAgain)
        close(true)
      }
      return outcome
    })
    // This also ends the case above, where the page has been closed with true, so that neither a
    // second close nor a success message follows.
    if (!success) return
    close()
    showLoginSuccess()
  }

  return (
    <AccountPage title={isBind ? texts.meBindAccount : texts.meCreateNewAccount}>
      <AccountForm
        form={submission}
        isComplete={isBind ? form.phone !== '' && form.password !== '' : form.userName !== ''}
        onSubmit={submit}
      >
        {isBind ? (
          <>
            <PhoneField phoneArea={form.phoneArea} onChanged={change} />
            <PasswordField hint={pwdTips} onChanged={(password) => change({ password })} />
          </>
        ) : (
          <div className={fields.field}>
            <UserRound size={20} className={fields.icon} />
            <FieldInput
              autoComplete="nickname"
              hint={texts.meRegisterNicknameHint}
              onChange={(event) => change({ userName: event.target.value })}
            />
          </div>
        )}
      </AccountForm>
    </AccountPage>
  )
}
