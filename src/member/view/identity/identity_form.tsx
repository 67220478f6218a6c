/*
 * Asks for the name, the certificate number, a phone number and a message code, and binds them to
 * the user as their identity. The certificate type is loaded first, and the fields appear only
 * once it is there. All input is gathered in one state object, from which the phone number to use
 * is derived on each render. After a success the form shows the message and closes the page.
 */
import { useState } from 'react'
import { CountDown } from '#/account/bloc/count_down.ts'
import type { FormSubmission } from '#/account/hook/use_form_submission.ts'
import { fullPhone, type TypedPhone, withoutBlanks } from '#/account/type/phone_area.ts'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { FieldLine } from '#/account/view/field/field_line.tsx'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import { PhoneField } from '#/account/view/field/phone_field.tsx'
import { PrivacyWidget } from '#/account/view/field/privacy_widget.tsx'
import forms from '#/account/view/form/account_form.module.css'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { CertificateTypeBloc } from '#/member/bloc/certificate_type_bloc.ts'
import { identityTexts } from '#/member/intl/identity_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { preferenceTexts } from '#/member/intl/preference_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './identity_form.module.css'

/**
 * The typed phone number and its area code come from TypedPhone, so that the form can be passed to
 * fullPhone as it is.
 */
interface Form extends TypedPhone {
  readonly realName: string
  readonly idNumber: string
  readonly verifyCode: string
  readonly isAgreed: boolean
}

interface Props {
  /**
   * Belongs to the page, which reads isBusy from it to keep this form mounted while it sends. A
   * submission created in here would be out of the page's sight.
   */
  submission: FormSubmission
  /** The bound phone number, partly hidden. It is empty if the user has none. The form then asks for a number. */
  boundPhone: string
}

export function IdentityForm({ submission, boundPhone }: Props) {
  const texts = useTexts(identityTexts)
  const { mePersonalFilePagePhone } = useTexts(personalFileTexts)
  const { meUserServiceAgreement, mePrivacyLable } = useTexts(preferenceTexts)
  const prompt = usePrompt()
  const close = useClose()
  const memberService = useService(IMemberService)
  const certificateType = useBloc(
    (it) => new CertificateTypeBloc(it.getRequired(IMemberService), it.getRequired(IAppService)),
  )
  // Created here and passed down, so the countdown doesn't depend on the lifetime of the field
  // that shows it.
  const countDown = useBloc(() => new CountDown())
  // An empty text means that the field is still missing. The area code has a default and so can't
  // tell whether a phone number was typed.
  const [form, setForm] = useState<Form>({
    realName: '',
    idNumber: '',
    phoneArea: '+86',
    phone: '',
    verifyCode: '',
    isAgreed: false,
  })
  // Builds on the form of the current render. Two calls within one event would both start from it,
  // and the second would undo the first, so fields that change together belong in one call.
  const change = (part: Partial<Form>) => setForm({ ...form, ...part })
  const { realName, idNumber, verifyCode, isAgreed } = form
  // Stays empty until a number is typed. Without the check, the area code “+86” alone could pass
  // for a phone number.
  const typedPhone = form.phone && fullPhone(form)
  // A bound number takes precedence. The phone field isn't shown in that case, so typedPhone stays
  // empty.
  const phone = boundPhone || typedPhone

  // The certificate type comes in as a parameter, because it is known only inside ContentView,
  // after loading.
  const submit = async (idNumType: string) => {
    const success = await submission.submit(() =>
      memberService.bindIdentify({ realName, idNumber, idNumType, phone, verifyCode }),
    )
    // After a failure the page stays open with all its input, so the user can correct it and send
    // again.
    if (!success) return
    prompt.show(success.message)
    close()
  }
  // The inputs for the name and the certificate number get no value prop. The form stores the
  // number after withoutBlanks, while the input keeps showing what was typed. The message code can
  // be requested as soon as there is a phone number. For a bound number, send passes undefined
  // instead of the number, since only a partly hidden one is known here. The button for submitting
  // also needs the consent, besides the four texts.
  return (
    <ContentView bloc={certificateType} isFixed>
      {(type) =>
        type && (
          <AccountForm
            form={submission}
            isComplete={isAgreed && [realName, idNumber, phone, verifyCode].every(Boolean)}
            onSubmit={() => void submit(type.code)}
            footer={<p className={forms.tips}>{texts.meIdentifyTips}</p>}
          >
            <FieldLine label={texts.meIdentifyVerificationTypeOfCertificate}>{type.value}</FieldLine>
            <FieldLine label={texts.meIdentifyVerificationName}>
              <FieldInput
                autoComplete="name"
                hint={texts.meIdentifyVerificationName}
                onChange={(event) => change({ realName: event.target.value })}
              />
            </FieldLine>
            <FieldLine label={texts.meIdentifyVerificationValidCertificate}>
              <FieldInput
                autoComplete="off"
                autoCapitalize="characters"
                hint={texts.meIdentifyVerificationValidCertificateHint}
                onChange={(event) => change({ idNumber: withoutBlanks(event.target.value) })}
              />
            </FieldLine>
            <FieldLine label={mePersonalFilePagePhone}>
              {boundPhone || <PhoneField phoneArea={form.phoneArea} onChanged={change} showIcon={false} />}
            </FieldLine>
            <FieldLine label={texts.meIdentifyVerificationMessageCode}>
              <MessageCodeField
                showIcon={false}
                hint={texts.meIdentifyVerificationMessageCodeHint}
                onChanged={(verifyCode) => change({ verifyCode })}
                maySend={phone !== ''}
                countDown={countDown}
                send={() => memberService.identifySendMessageCode(boundPhone ? undefined : typedPhone)}
                form={submission}
              />
            </FieldLine>
            <div className={styles.consent}>
              <PrivacyWidget
                isAgreed={isAgreed}
                onChanged={(isAgreed) => change({ isAgreed })}
                agreementText={`《${meUserServiceAgreement}》`}
                policyText={`《${mePrivacyLable}》`}
              />
            </div>
          </AccountForm>
        )
      }
    </ContentView>
  )
}
