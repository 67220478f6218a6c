/*
 * Changes the password of a user who still knows the old one. Both entries are held in local state
 * and handed to `memberService.modifyPassword` through `submit` from `useCredentialChange`, which
 * also supplies the `submission` that the form displays.
 */
import { useState } from 'react'
import { AccountPage } from '#/account/view/account_page.tsx'
import { PasswordField } from '#/account/view/field/password_field.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useCredentialChange } from '#/member/hook/use_credential_change.ts'
import { usePwdTips } from '#/member/hook/use_pwd_tips.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'

export function ModifyPwdPage() {
  const texts = useTexts(personalFileTexts)
  const { meModifyPasswordPageTitle } = useTexts(loginTexts)
  const pwdTips = usePwdTips()
  const memberService = useService(IMemberService)
  const { submission, submit } = useCredentialChange()
  // Two separate states let each setter be passed straight to its field, with no merging of a form
  // object.
  const [oldPwd, setOldPwd] = useState('')
  const [newPwd, setNewPwd] = useState('')
  // The form counts as complete once neither entry is empty. Only the second field is marked
  // `isNew` and shows the password rules as its hint.
  return (
    <AccountPage title={meModifyPasswordPageTitle}>
      <AccountForm
        form={submission}
        isComplete={oldPwd !== '' && newPwd !== ''}
        onSubmit={() => void submit(() => memberService.modifyPassword(oldPwd, newPwd))}
      >
        <PasswordField hint={texts.meOldPwdHint} onChanged={setOldPwd} />
        <PasswordField hint={pwdTips} onChanged={setNewPwd} isNew />
      </AccountForm>
    </AccountPage>
  )
}
