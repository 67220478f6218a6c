/*
 * Asks for a new name, has the user confirm it and sends it. The tips of the server supply both
 * the notice on the page and the question, with a text of the app in reserve. Once the user may no
 * longer change the name, the form gives way to a plain row with the name, though not during a
 * submission, so that a running one can still show its message and close the page.
 */
import { useState } from 'react'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { useExtraContent } from '#/member/hook/use_extra_content.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import styles from './modify_nick_name_page.module.css'

/**
 * The page on which users change their name. The server decides how often they may do so, and which question they must
 * confirm first.
 */
export function ModifyNickNamePage() {
  const texts = useTexts(personalFileTexts)
  const prompt = usePrompt()
  const close = useClose()
  // Without a user canModifyUserName is undefined, not false, so the form stays.
  const { currentUser } = useUserLoginStatus()
  const memberService = useService(IMemberService)
  // Undefined until the tips have arrived, and also if they can't be loaded.
  const tips = useExtraContent((service) => service.getModifyNickNameTips())
  const submission = useFormSubmission()
  const [name, setName] = useState('')
  const notice = tips?.tips ?? texts.meModifyNickNameTips

  const submit = async () => {
    // The question is part of the submission, so the page counts as busy from the question to the
    // answer of the server.
    const success = await submission.submit(async () => {
      // An empty btnStr falls back to the notice as well. With the tips "仅可修改一次" and "确认修改？" the
      // page shows the first and the dialog asks the second. Without tips both show the app's own
      // text.
      const answer = await ConfirmDialog.simple(tips?.btnStr || notice)
      // Undefined stands for a user who didn't confirm: nothing is sent, and the page stays as it
      // is.
      return answer === ConfirmDialogResult.confirm ? memberService.modifyNickName(name) : undefined
    })
    if (!success) return
    prompt.show(success.message)
    close()
  }
  // The name can't be changed any more. This also happens when the server has changed it but its answer was lost.
  if (currentUser?.canModifyUserName === false && !submission.isBusy)
    return (
      <PageFrame title={texts.meModifyNickNameTitle}>
        <SettingRow title={texts.mePersonalFilePageNickName}>{currentUser.userName}</SettingRow>
      </PageFrame>
    )
  // Any name but the empty one counts as complete here. Whether it is acceptable is left to the
  // service.
  return (
    <AccountPage title={texts.meModifyNickNameTitle}>
      <AccountForm form={submission} isComplete={name !== ''} onSubmit={submit}>
        <div className={styles.line}>
          <span>{texts.meModifyNickNameOldName}</span>
          <span className={styles.name}>{currentUser?.userName}</span>
        </div>
        <div className={styles.line}>
          <span>{texts.meModifyNickNameNewName}</span>
          <FieldInput
            autoComplete="off"
            hint={texts.meModifyNickNameInputHint}
            onChange={(event) => setName(event.target.value)}
          />
        </div>
        <p className={styles.notice}>{notice}</p>
      </AccountForm>
    </AccountPage>
  )
}
