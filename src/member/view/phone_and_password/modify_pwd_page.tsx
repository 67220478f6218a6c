import { useState } from 'react'
import { useSentForm } from '#/account/hook/use_sent_form.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { PasswordField } from '#/account/view/field/password_field.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { usePwdTips } from '#/member/hook/use_pwd_tips.ts'
import { useReturnToLogin } from '#/member/hook/use_return_to_login.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** The user logs in again with the new password. */
export function ModifyPwdPage() {
  useReturnToLogin()
  const texts = useTexts(personalFileTexts)
  const { meModifyPasswordPageTitle } = useTexts(loginTexts)
  const pwdTips = usePwdTips()
  const prompt = usePrompt()
  const { logout } = useUserLoginStatus()
  const memberService = useService(IMemberService)
  const sent = useSentForm()
  const [oldPwd, setOldPwd] = useState('')
  const [newPwd, setNewPwd] = useState('')

  const submit = async () => {
    const success = await sent.submit(() => memberService.modifyPassword(oldPwd, newPwd))
    if (!success) return
    prompt.show(success.message)
    logout()
  }
  return (
    <AccountPage title={meModifyPasswordPageTitle}>
      <AccountForm form={sent} isComplete={oldPwd !== '' && newPwd !== ''} onSubmit={submit}>
        <PasswordField hint={texts.meOldPwdHint} onChanged={setOldPwd} />
        <PasswordField hint={pwdTips} onChanged={setNewPwd} isNew />
      </AccountForm>
    </AccountPage>
  )
}
