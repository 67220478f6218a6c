import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { BoundIdentityBloc } from '#/member/bloc/identify_verification_bloc.ts'
import { identityTexts } from '#/member/intl/identity_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { IdentityLine } from '#/member/view/identity/identity_line.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

/** Certificates of this type also tell where and when somebody was born. */
const typeWithBirth = '1'

export function BoundIdentity() {
  const texts = useTexts(identityTexts)
  const { mePersonalFilePagePhone } = useTexts(personalFileTexts)
  const bloc = useBloc((it) => new BoundIdentityBloc(it.getRequired(IMemberService)))
  return (
    <ContentView bloc={bloc} isFixed>
      {({ idNumType, idType, realName, idNumber, birthday, country, sex, handset }) => (
        <>
          <IdentityLine label={texts.meIdentifyVerificationTypeOfCertificate}>{idType}</IdentityLine>
          <IdentityLine label={texts.meIdentifyVerificationName}>{realName}</IdentityLine>
          <IdentityLine label={texts.meIdentifyVerificationValidCertificate}>{idNumber}</IdentityLine>
          {idNumType === typeWithBirth && (
            <>
              <IdentityLine label={texts.meIdentifyVerificationBirthday}>{birthday}</IdentityLine>
              <IdentityLine label={texts.meIdentifyVerificationBirthPlace}>{country}</IdentityLine>
              <IdentityLine label={texts.meIdentifyVerificationGender}>{sex}</IdentityLine>
            </>
          )}
          {handset && <IdentityLine label={mePersonalFilePagePhone}>{handset}</IdentityLine>}
        </>
      )}
    </ContentView>
  )
}
