import { type FormEvent, useState } from 'react'
import { SubmitButton } from '#/account/view/submit_button.tsx'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { isCanLogin, type LoginBloc } from '#/member/bloc/login_bloc.ts'
import { useShowLoginSuccess } from '#/member/hook/use_show_login_success.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { ForgetPassword } from '#/member/routes.ts'
import { ImageCodeField } from '#/member/view/field/image_code_field.tsx'
import { MessageCodeField } from '#/member/view/field/message_code_field.tsx'
import { PasswordField } from '#/member/view/field/password_field.tsx'
import { PhoneField } from '#/member/view/field/phone_field.tsx'
import { PrivacyWidget } from '#/member/view/field/privacy_widget.tsx'
import { askToChangePassword } from '#/member/view/login/ask_to_change_password.ts'
import { askForMessageCode } from '#/member/view/login/message_code_dialog.tsx'
import buttons from '#/ui/theme/button.module.css'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './login_widget.module.css'

export function LoginWidget({ bloc }: { bloc: LoginBloc }) {
  const texts = useTexts(loginTexts)
  const prompt = usePrompt()
  const showLoginSuccess = useShowLoginSuccess()
  const router = useRouter()
  const form = useSubject(bloc.form)
  const isLoading = useSubject(bloc.isLoading)
  /** What the server has against it, until the person changes something. */
  const [error, setError] = useState<string>()
  const showFailure = (failure: Failure) => setError(FailureExt.getMessage(failure) ?? texts.meLoginError)

  const send = async () => {
    const result = await bloc.sendMessageCode()
    if (result instanceof Success) prompt.show(result.message)
    else showFailure(result)
  }

  const logIn = async (event: FormEvent) => {
    event.preventDefault()
    if (!form.isAgreePrivacy) return prompt.show(texts.meLoginAgreePrivacyTips)
    setError(undefined)
    const { activeElement } = document
    // Takes the phone's keyboard away.
    if (activeElement instanceof HTMLElement) activeElement.blur()
    let isAsked = false
    let passwordComplaint: string | undefined
    const result = await bloc.login({
      async messageCode(message) {
        if (!message) return
        isAsked = true
        const answer = await ConfirmDialog.simple(message, { isHasCancel: false })
        if (answer === ConfirmDialogResult.confirm) askForMessageCode(bloc)
      },
      changePassword(message) {
        passwordComplaint = message
      },
    })
    if (result instanceof Failure && !isAsked) showFailure(result)
    // Once the login page has left: a dialog goes with the page below it.
    if (passwordComplaint) setTimeout(askToChangePassword, 0, passwordComplaint)
    else if (result instanceof Success) showLoginSuccess()
  }

  return (
    <form className={styles.form} onSubmit={logIn} onInput={() => setError(undefined)}>
      <PhoneField
        phoneArea={form.phoneArea}
        defaultPhone={form.phone}
        onChanged={(change) => bloc.change(change)}
        showIcon={false}
      />
      {form.isLoginBySms ? (
        <>
          <ImageCodeField bloc={bloc} />
          <MessageCodeField bloc={bloc} onSend={send} />
          <p className={styles.note}>{texts.meLoginRegisterTips}</p>
        </>
      ) : (
        <>
          <PasswordField
            hint={texts.meLoginPwdTips}
            defaultPassword={form.password}
            onChanged={(password) => bloc.change({ password })}
            showIcon={false}
          />
          <button
            type="button"
            className={`${buttons.text} ${styles.forgotten}`}
            onClick={() => void router.navigate(new ForgetPassword())}
          >
            {texts.meForgetPassword}
          </button>
        </>
      )}
      <p role="alert" className={styles.error}>
        {error}
      </p>
      <SubmitButton isBusy={isLoading} disabled={!isCanLogin(form)}>
        {texts.meLoginButtonText}
      </SubmitButton>
      <PrivacyWidget
        isAgreed={form.isAgreePrivacy}
        onChanged={(isAgreePrivacy) => bloc.change({ isAgreePrivacy })}
      />
    </form>
  )
}
