/*
 * Collects a contact, a text, a type and an optional picture and sends them as feedback. The text
 * belongs to the parent, which hears of changes through onContentChanged; the other input is state
 * of the form. Once isComplete holds, the form can be submitted: submit makes sure of a login,
 * sends the feedback and clears the input after a success. Until then, leaving with input raises a
 * question.
 */
import { ChevronRight } from 'lucide-react'
import { useState } from 'react'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import fields from '#/account/view/field/field.module.css'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Success } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { feedbackTexts } from '#/member/intl/feedback_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { FeedbackType } from '#/member/type/feedback_type.ts'
import { TextArea } from '#/member/view/field/text_area.tsx'
import { useAskBeforeLeaving } from '#/ui/view_kit/dialog/use_ask_before_leaving.ts'
import { PickedPicture } from '#/ui/view_kit/picture/picked_picture.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import styles from './feedback_form.module.css'

/**
 * Blanks count too: “slow” is too short, “slow!” is just enough.
 */
const shortestContent = 5

interface Props {
  content: string
  onContentChanged: (content: string) => void
}

export function FeedbackForm({ content, onContentChanged }: Props) {
  const texts = useTexts(feedbackTexts)
  const prompt = usePrompt()
  const { checkAndLogin } = useUserLoginStatus()
  const memberService = useService(IMemberService)
  const appConfigService = useService(IAppConfigService)
  const submission = useFormSubmission()
  const [contact, setContact] = useState('')
  const [picture, setPicture] = useState<File>()
  const [type, setType] = useState<FeedbackType>()
  // A chosen type alone doesn't count as input. It outlives a success, so it would otherwise raise
  // the question even after everything has been sent.
  useAskBeforeLeaving({
    hasInput: () => contact !== '' || content.trim() !== '' || picture !== undefined,
    question: texts.leaveQuestion,
  })
  // A Map keeps the order of insertion, so this is also the order of the choices in the popup. A
  // new FeedbackType needs an entry here, or nobody can choose it.
  const typeTexts = new Map([
    [FeedbackType.score, texts.meFeedbackScore],
    [FeedbackType.prediction, texts.meFeedbackPrediction],
    [FeedbackType.prospect, texts.meFeedbackProspect],
    [FeedbackType.recharge, texts.meFeedbackRecharge],
    [FeedbackType.ad, texts.meFeedbackAd],
    [FeedbackType.other, texts.meFeedbackOther],
  ])

  async function chooseType() {
    const choices = [...typeTexts].map(([value, title]) => ({ value, title }))
    const chosen = await showGenerallyBottomModalPopup(choices)
    // If nothing was chosen, the earlier type stays. The comparison has to be with undefined,
    // because FeedbackType.other is 0 and would fail a check for truth.
    if (chosen !== undefined) setType(chosen)
  }
  async function submit() {
    const success = await submission.submit(async () => {
      // The login comes first, inside the submission. Without it nothing is sent, and the input
      // stays for another try.
      if (!(await checkAndLogin())) return undefined
      // The type can't be undefined here, since isComplete demands one before the form can be
      // submitted.
      const result = await memberService.feedback({ contact, content, picture, type: type! })
      if (result instanceof Success && result.data) appConfigService.openProfessionalToggleButton()
      return result
    })
    if (!success) return
    // Reached only after a success, so a failed attempt loses no input. The type is left as it is
    // for the next feedback.
    setContact('')
    onContentChanged('')
    setPicture(undefined)
    prompt.show(success.message)
  }
  return (
    <AccountForm
      form={submission}
      isComplete={contact !== '' && content.length >= shortestContent && type !== undefined}
      onSubmit={submit}
    >
      <div className={fields.field}>
        <FieldInput
          inputMode="numeric"
          hint={texts.meFeedbackContactHint}
          value={contact}
          onChange={(event) => setContact(event.target.value.replace(/\D/g, ''))}
        />
      </div>
      <TextArea hint={texts.meFeedbackContentHint} value={content} onChanged={onContentChanged} lines={4} />
      <PickedPicture picture={picture} onPicked={setPicture} />
      <button type="button" className={styles.type} onClick={chooseType}>
        {texts.meFeedbackQuestionTypeHint}
        <span>{type !== undefined && typeTexts.get(type)}</span>
        <ChevronRight size={16} />
      </button>
    </AccountForm>
  )
}
