import { UserRound } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { useLifetime } from '#/account/hook/use_lifetime.ts'
import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { SubmitButton } from '#/account/view/submit_button.tsx'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { fullPhone, type PhoneArea } from '#/member/bloc/phone_bloc.ts'
import { usePwdTips } from '#/member/hook/use_pwd_tips.ts'
import { useShowLoginSuccess } from '#/member/hook/use_show_login_success.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import fields from '#/member/view/field/field.module.css'
import { PasswordField } from '#/member/view/field/password_field.tsx'
import { PhoneField } from '#/member/view/field/phone_field.tsx'
import styles from './login_widget.module.css'

interface Form {
  readonly phoneArea: PhoneArea
  readonly phone: string
  readonly password: string
  readonly userName: string
}

interface Props {
  type: BindOrCreateAccountType
  /** What the other app vouches for. */
  account: AuthCallBackModel
}

/** Gives the account of another app a place here: an account that exists, or a new one. */
export function BindOrCreateAccountPage({ type, account }: Props) {
  const texts = useTexts(loginTexts)
  const pwdTips = usePwdTips()
  const close = useClose()
  const showLoginSuccess = useShowLoginSuccess()
  const accountRemote = useService(IAccountRemoteService)
  const wanted = useLifetime()
  const isBind = type === BindOrCreateAccountType.bind
  const [form, setForm] = useState<Form>({ phoneArea: '+86', phone: '', password: '', userName: '' })
  const [isLoading, setIsLoading] = useState(false)
  const [error, setError] = useState<string>()
  const change = (part: Partial<Form>) => {
    setForm({ ...form, ...part })
    setError(undefined)
  }

  const submit = async (event: FormEvent) => {
    event.preventDefault()
    setError(undefined)
    setIsLoading(true)
    const { userName, password, phone } = form
    const choice = { type, userName, phone: phone && fullPhone(form), password }
    const result = await accountRemote.thirdPartyRegisterOrBind(account, choice, wanted)
    setIsLoading(false)
    if (result instanceof Failure) return setError(FailureExt.getMessage(result) ?? texts.meLoginError)
    close()
    showLoginSuccess()
  }

  return (
    <AccountPage title={isBind ? texts.meBindAccount : texts.meCreateNewAccount}>
      <form className={styles.form} onSubmit={submit}>
        {isBind ? (
          <>
            <PhoneField phoneArea={form.phoneArea} onChanged={change} />
            <PasswordField hint={pwdTips} onChanged={(password) => change({ password })} />
          </>
        ) : (
          <div className={fields.field}>
            <UserRound size={20} className={fields.icon} />
            <input
              className={fields.input}
              type="text"
              autoComplete="nickname"
              aria-label={texts.meRegisterNicknameHint}
              placeholder={texts.meRegisterNicknameHint}
              onChange={(event) => change({ userName: event.target.value })}
            />
          </div>
        )}
        <p role="alert" className={styles.error}>
          {error}
        </p>
        <SubmitButton isBusy={isLoading} disabled={isBind ? !form.phone || !form.password : !form.userName}>
          {texts.meSubmit}
        </SubmitButton>
      </form>
    </AccountPage>
  )
}
