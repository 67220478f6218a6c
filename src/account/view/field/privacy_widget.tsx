import { Agreement, AgreementLink } from '#/account/view/agreement.tsx'
import { OpenUrl } from '#/core/config/open_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'

interface Props {
  isAgreed: boolean
  onChanged: (isAgreed: boolean) => void
}

export function PrivacyWidget({ isAgreed, onChanged }: Props) {
  const texts = useTexts(loginTexts)
  return (
    <Agreement isAgreed={isAgreed} onChanged={onChanged}>
      {texts.meRegisterPrivacyRead}
      <AgreementLink url={OpenUrl.registrationProtocolPath()}>{texts.meRegisterPrivacy}</AgreementLink>
      {texts.meRegisterPrivacyAnd}
      <AgreementLink url={OpenUrl.informationProtectionGuidelinesPath()}>
        {texts.meRegisterPersonalPrivacy}
      </AgreementLink>
    </Agreement>
  )
}
