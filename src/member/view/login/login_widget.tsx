/*
 * Shows the login form on top of a bloc that the caller owns, with fields for an SMS code or for a
 * password. Each input writes into the bloc, and the subscribed form comes back to decide which
 * fields appear and whether the login may be sent. The login itself can end in a success, a
 * failure, a request for an SMS code or a complaint about the password, and logIn turns each into
 * at most one message to the user.
 */
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import { PasswordField } from '#/account/view/field/password_field.tsx'
import { PhoneField } from '#/account/view/field/phone_field.tsx'
import { PrivacyWidget } from '#/account/view/field/privacy_widget.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { isCanLogin, type LoginBloc } from '#/member/bloc/login_bloc.ts'
import { isMessageCodeEnabled } from '#/member/bloc/phone_bloc.ts'
import { useShowLoginSuccess } from '#/member/hook/use_show_login_success.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { ForgetPassword } from '#/member/routes.ts'
import { ImageCodeField } from '#/member/view/field/image_code_field.tsx'
import { askToChangePassword } from '#/member/view/login/ask_to_change_password.ts'
import { askForMessageCode } from '#/member/view/login/message_code_dialog.tsx'
import buttons from '#/ui/theme/button.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './login_widget.module.css'

export function LoginWidget({ bloc }: { bloc: LoginBloc }) {
  const texts = useTexts(loginTexts)
  const prompt = usePrompt()
  const showLoginSuccess = useShowLoginSuccess()
  const form = useSubject(bloc.form)
  const submission = useFormSubmission(texts.meLoginError)

  // Everything happens inside the request that the form sends. Steps after the request wouldn't run, because the page
  // closes as soon as somebody is logged in.
  const logIn = async () => {
    // These two carry what the callbacks hear out to the code after the login. isAsked remembers
    // that the user has already been shown the server's message about a code.
    let isAsked = false
    let passwordComplaint: string | undefined
    const result = await bloc.login({
      async messageCode(message) {
        // Without a message there is nothing to ask. isAsked then stays false, and a failure is
        // reported like others.
        if (!message) return
        // Set before the first await, so it holds by the time the login returns, even if the
        // dialog is still open then.
        isAsked = true
        const answer = await ConfirmDialog.simple(message, { isHasCancel: false })
        // The dialog has no cancel button but may still end without a confirmation. No code is
        // sent then.
        if (answer === ConfirmDialogResult.confirm) askForMessageCode(bloc)
      },
      changePassword(message) {
        // Just noted here, because the dialog has to wait until the login is over. An empty
        // message counts as no complaint below.
        passwordComplaint = message
      },
    })
    // The dialog opens after the login page has closed, because it would close together with that page.
    if (passwordComplaint) setTimeout(askToChangePassword, 0, passwordComplaint)
    else if (!(result instanceof Failure)) showLoginSuccess()
    // After the dialog about the SMS code, the failure is replaced by undefined, as the user has
    // read the reason already. Returning it would report the same refusal a second time.
    return result instanceof Failure && isAsked ? undefined : result
  }

  // The consent is checked on submit and not as part of isComplete here, so a tap without it gets
  // an explanation and sends no request. The fields start from the values in the bloc, which is
  // why a password or code typed earlier is there again after switching the mode back and forth.
  return (
    <AccountForm
      form={submission}
      isComplete={isCanLogin(form)}
      onSubmit={() =>
        form.isAgreePrivacy ? void submission.submit(logIn) : prompt.show(texts.meLoginAgreePrivacyTips)
      }
      submitText={texts.meLoginButtonText}
      footer={
        <PrivacyWidget
          isAgreed={form.isAgreePrivacy}
          onChanged={(isAgreePrivacy) => bloc.change({ isAgreePrivacy })}
        />
      }
    >
      <PhoneField
        phoneArea={form.phoneArea}
        defaultPhone={form.phone}
        onChanged={(change) => bloc.change(change)}
        showIcon={false}
      />
      {form.isLoginBySms ? (
        <>
          <ImageCodeField bloc={bloc} />
          <MessageCodeField
            showIcon={false}
            defaultCode={form.messageCode}
            onChanged={(messageCode) => bloc.change({ messageCode })}
            maySend={isMessageCodeEnabled(form)}
            countDown={bloc.countDown}
            send={() => bloc.sendMessageCode()}
            form={submission}
          />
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
          <PageLink className={`${buttons.text} ${styles.forgotten}`} page={new ForgetPassword()}>
            {texts.meForgetPassword}
          </PageLink>
        </>
      )}
    </AccountForm>
  )
}
