/*
 * Lets a user report a piece of content, given by kind and id, with a text and an optional
 * picture. The data about the reported content is loaded only for display, while the report itself
 * carries kind and id. The text comes from typing, from the buttons with ready-made reasons or
 * from both, and all of them change the same state.
 */
import { useState } from 'react'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useExtraContent } from '#/member/hook/use_extra_content.ts'
import { feedbackTexts } from '#/member/intl/feedback_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { TextArea } from '#/member/view/field/text_area.tsx'
import type { Report } from '#/pages/member.ts'
import { useAskBeforeLeaving } from '#/ui/view_kit/dialog/use_ask_before_leaving.ts'
import { PickedPicture } from '#/ui/view_kit/picture/picked_picture.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './report_page.module.css'

/** A form that reports something unfit that another user has written. */
export function ReportPage({ kind, id }: ArgumentsOf<typeof Report>) {
  const texts = useTexts(feedbackTexts)
  const prompt = usePrompt()
  const memberService = useService(IMemberService)
  // This may be undefined, and so may its title, as in the test. The page then shows “--”, and the
  // form stays usable because it needs nothing from here.
  const reported = useExtraContent((service) => service.getReportData(kind, id))
  const submission = useFormSubmission()
  const [content, setContent] = useState('')
  const [picture, setPicture] = useState<File>()
  useAskBeforeLeaving({
    // Blanks alone are no input, in line with isComplete below. A picture alone does count,
    // although it isn't enough for a report.
    hasInput: () => content.trim() !== '' || picture !== undefined,
    question: texts.leaveQuestion,
  })

  const submit = async () => {
    const success = await submission.submit(() => memberService.report({ kind, id, content, picture }))
    // After a failure the text and the picture stay, so that the same report can be sent again.
    if (!success) return
    setContent('')
    setPicture(undefined)
    prompt.show(success.message)
  }
  const addReason = (reason: string) => {
    // The error belongs to the text that was last sent, and that text changes now.
    submission.clearError()
    // Appends and never replaces: from an empty text, the reasons a and b give “ a b”. Tapping a
    // reason twice adds it twice.
    setContent(`${content} ${reason}`)
  }
  // The ready-made reasons are one text, separated by “^”: “a^b” gives two buttons. Each reason is
  // also the key of its button, so a translation mustn't repeat one.
  return (
    <AccountPage title={texts.meReportTitle}>
      <p className={styles.reported}>
        {texts.meReportData}:{reported?.writerName ?? '--'}
      </p>
      <p className={styles.reported}>
        {texts.meReportContent}:{reported?.title ?? '--'}
      </p>
      <AccountForm form={submission} isComplete={content.trim() !== ''} onSubmit={submit}>
        <TextArea hint={texts.meReportContentHint} value={content} onChanged={setContent} lines={8} />
        <div className={styles.picture}>
          <PickedPicture picture={picture} onPicked={setPicture} />
        </div>
        <div className={styles.reasons}>
          {texts.meReportQuickInput.split('^').map((reason) => (
            <button key={reason} type="button" className={styles.reason} onClick={() => addReason(reason)}>
              {reason}
            </button>
          ))}
        </div>
      </AccountForm>
    </AccountPage>
  )
}
