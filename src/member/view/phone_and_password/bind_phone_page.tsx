/*
 * Collects a phone number, a message code and a password, and sends them together through
 * `IMemberService`. The entries live in one `form` state, while `submission` is shared by the form
 * and the code field. Once the current user has a `handset` and no submission is running, a plain
 * row with that number replaces the form.
 */
import { useState } from 'react'
import { CountDown } from '#/account/bloc/count_down.ts'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { fullPhone, type TypedPhone } from '#/account/type/phone_area.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import { PasswordField } from '#/account/view/field/password_field.tsx'
import { PhoneField } from '#/account/view/field/phone_field.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { usePwdTips } from '#/member/hook/use_pwd_tips.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { Remark, SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'

interface Form extends TypedPhone {
  readonly messageCode: string
  readonly password: string
}

/** Binds a phone number to an account that has none, and sets its password. */
export function BindPhonePage() {
  // The hooks all stand above the early return further down, because React needs the same hooks in
  // the same order on each render.
  const texts = useTexts(personalFileTexts)
  const pwdTips = usePwdTips()
  const prompt = usePrompt()
  const close = useClose()
  const { currentUser } = useUserLoginStatus()
  const memberService = useService(IMemberService)
  const countDown = useBloc(() => new CountDown())
  const submission = useFormSubmission()
  const [form, setForm] = useState<Form>({ phoneArea: '+86', phone: '', messageCode: '', password: '' })
  // Merges into the `form` of this render, so values that change in one event must come in one
  // call. Two calls from the same render would make the second overwrite the first.
  const change = (part: Partial<Form>) => setForm({ ...form, ...part })
  const { phone, messageCode, password } = form

  // `submit` resolves to something falsy when the binding didn't succeed; the page then stays open
  // with the entries kept. On success the message is shown first and the page closes after it.
  const submit = async () => {
    const success = await submission.submit(() =>
      memberService.bindPhone(fullPhone(form), messageCode, password),
    )
    if (!success) return
    prompt.show(success.message)
    close()
  }
  // The account has a number now. This also happens when the server has bound it but its answer was lost.
  if (currentUser?.handset && !submission.isBusy)
    return (
      <PageFrame title={texts.meBindPhonePageTitle}>
        <SettingRow
          title={texts.mePersonalFilePagePhone}
          titleTail={<Remark>{texts.mePersonalFilePageBound}</Remark>}
        >
          {currentUser.handset}
        </SettingRow>
      </PageFrame>
    )
  // Reached when there is no number yet, or while a submission is still running. The second case
  // keeps the form in place if the number arrives before the request has ended. A code may be sent
  // as soon as `phone` isn't empty, but submitting also needs the code and the password.
  return (
    <AccountPage title={texts.meBindPhonePageTitle}>
      <AccountForm
        form={submission}
        isComplete={phone !== '' && messageCode !== '' && password !== ''}
        onSubmit={submit}
      >
        <PhoneField phoneArea={form.phoneArea} onChanged={change} />
        <MessageCodeField
          onChanged={(messageCode) => change({ messageCode })}
          maySend={phone !== ''}
          countDown={countDown}
          send={() => memberService.bindPhoneSendMessageCode(fullPhone(form))}
          form={submission}
        />
        <PasswordField hint={pwdTips} onChanged={(password) => change({ password })} isNew />
      </AccountForm>
    </AccountPage>
  )
}
