/*
 * Lets the user type an introduction and sends it through a form submission, which holds the busy
 * state and the error that the dialog draws. There are two ways out after confirming: a successful
 * answer shows its message and closes, or, after a failure, the current user turns out to have the
 * very text that was sent. Typing clears the error.
 */
import { useEffect, useState } from 'react'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { TextArea } from '#/member/view/field/text_area.tsx'
import { Dialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './personal_file.module.css'

/** Asks for a new introduction. The dialog stays open with the text until the server has accepted it. */
export function IntroductionDialog() {
  const texts = useTexts(personalFileTexts)
  const close = useClose()
  const prompt = usePrompt()
  const memberService = useService(IMemberService)
  const submission = useFormSubmission()
  // Starts empty, not with the present introduction.
  const [text, setText] = useState('')

  // Also true when the server has saved the text but its answer was lost.
  const isSaved = useUserLoginStatus().currentUser?.desc === text && text !== ''
  const hasFailed = submission.error !== undefined
  // The failure is required too. Otherwise the dialog would close as soon as the typed text
  // matched the present introduction, or before a successful submit had shown its message.
  useEffect(() => {
    if (isSaved && hasFailed) close()
  }, [isSaved, hasFailed, close])

  const submit = async () => {
    // An empty text becomes a failure without a call to the server, so it appears in the same
    // place as a refusal.
    const success = await submission.submit(async () =>
      text ? memberService.modifyIntroduction(text) : new Failure({ message: texts.meIntroductionEmpty }),
    )
    // After a failure the dialog and its text stay for another try.
    if (!success) return
    prompt.show(success.message)
    close()
  }
  const content = (
    <>
      <div className={styles.introduction} onInput={submission.clearError}>
        <TextArea hint={texts.meModifyIntroductionHint} value={text} onChanged={setText} lines={4} />
      </div>
      {submission.error && (
        <p role="alert" className={styles.error}>
          {submission.error}
        </p>
      )}
    </>
  )
  return (
    <Dialog
      title={texts.meModifyIntroductionTitle}
      content={content}
      close={close}
      isBusy={submission.isBusy}
      onConfirm={submit}
      onCancelClick={() => close()}
    />
  )
}
