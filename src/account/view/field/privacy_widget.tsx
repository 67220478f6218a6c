/*
 * Puts together the sentence by which the user accepts two documents, each behind a link of its
 * own, and leaves the state of the checkbox to the parent.
 */
import { formTexts } from '#/account/intl/form_texts.ts'
import { Agreement, AgreementLink } from '#/account/view/agreement.tsx'
import { OpenUrl } from '#/core/config/open_url.ts'
import { useTexts } from '#/core/intl/texts.ts'

interface Props {
  isAgreed: boolean
  onChanged: (isAgreed: boolean) => void
  /** Other names for the two texts that the user agrees to. */
  agreementText?: string
  /**
   * Changes the words of the link, not the page it opens. An empty string would also replace the
   * default.
   */
  policyText?: string
}

export function PrivacyWidget({ isAgreed, onChanged, agreementText, policyText }: Props) {
  const texts = useTexts(formTexts)
  return (
    <Agreement isAgreed={isAgreed} onChanged={onChanged}>
      {texts.meRegisterPrivacyRead}
      <AgreementLink url={OpenUrl.registrationProtocolPath()}>
        {agreementText ?? texts.meRegisterPrivacy}
      </AgreementLink>
      {texts.meRegisterPrivacyAnd}
      <AgreementLink url={OpenUrl.informationProtectionGuidelinesPath()}>
        {policyText ?? texts.meRegisterPersonalPrivacy}
      </AgreementLink>
    </Agreement>
  )
}
