/*
 * Resets a password with a phone number, an image code and a message code. The entries live in
 * `ForgetPwdBloc`, not in React state: the fields report partial changes to `bloc.change`, and
 * `useSubject` renders the page again from `bloc.form`. Sending the code and submitting therefore
 * take no arguments, as the bloc already holds the values. The outcome goes through `submission`,
 * which the form and the code field share.
 */
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import { PasswordField } from '#/account/view/field/password_field.tsx'
import { PhoneField } from '#/account/view/field/phone_field.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { ForgetPwdBloc } from '#/member/bloc/forget_pwd_bloc.ts'
import { isMessageCodeEnabled } from '#/member/bloc/phone_bloc.ts'
import { usePwdTips } from '#/member/hook/use_pwd_tips.ts'
import { useReturnToLogin } from '#/member/hook/use_return_to_login.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { ImageCodeField } from '#/member/view/field/image_code_field.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** Sets a new password for a user who can receive an SMS on the account's phone. */
export function ForgetPwdPage({ title }: { title?: string }) {
  const texts = useTexts(personalFileTexts)
  const { meForgetPassword } = useTexts(loginTexts)
  const pwdTips = usePwdTips()
  const prompt = usePrompt()
  const close = useClose()
  // The bloc gets its service from the container here, and it also owns the countdown that the
  // code field shows.
  const bloc = useBloc((it) => new ForgetPwdBloc(it.getRequired(IMemberService)))
  const form = useSubject(bloc.form)
  const { phone, messageCode, password, passwordAgain } = form
  const submission = useFormSubmission()
  useReturnToLogin()

  const submit = async () => {
    // The two entries are compared on submitting, not while typing. With `abc1` and `abc2` the
    // failure appears in the form like one from the server, and no request is sent.
    if (password !== passwordAgain)
      return submission.showFailure(new Failure({ message: texts.meInputPwdNotMatchTips }))
    const success = await submission.submit(() => bloc.submit())
    // A failed reset ends here, so the page stays open and the user can correct the entries.
    if (!success) return
    prompt.show(success.message)
    close()
  }
  // `??` falls back to the usual title only if none was passed; an empty string would be kept. The
  // image code isn't part of `isComplete`, which asks for four entries: the number, the message
  // code and the password twice. Whether a message code may be requested is decided separately by
  // `isMessageCodeEnabled`.
  return (
    <AccountPage title={title ?? meForgetPassword}>
      <AccountForm
        form={submission}
        isComplete={[phone, messageCode, password, passwordAgain].every(Boolean)}
        onSubmit={submit}
      >
        <PhoneField phoneArea={form.phoneArea} onChanged={(change) => bloc.change(change)} showIcon={false} />
        <ImageCodeField bloc={bloc} />
        <MessageCodeField
          showIcon={false}
          onChanged={(messageCode) => bloc.change({ messageCode })}
          maxLength={6}
          maySend={isMessageCodeEnabled(form)}
          countDown={bloc.countDown}
          send={() => bloc.sendMessageCode()}
          form={submission}
        />
        <PasswordField
          hint={pwdTips}
          onChanged={(password) => bloc.change({ password })}
          isNew
          showIcon={false}
        />
        <PasswordField
          hint={texts.meInputPwdAgainHint}
          onChanged={(passwordAgain) => bloc.change({ passwordAgain })}
          isNew
          showIcon={false}
        />
      </AccountForm>
    </AccountPage>
  )
}
