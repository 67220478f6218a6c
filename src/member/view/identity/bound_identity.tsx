/*
 * Shows the identity that is already bound to the user, read-only. A ContentBloc fetches it from
 * the member service, and ContentView hands the fetched data to the function that lays out the
 * lines.
 */
import { FieldLine } from '#/account/view/field/field_line.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { identityTexts } from '#/member/intl/identity_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

/** Only certificates of this type include the place and the date of birth. */
const typeWithBirth = '1'

export function BoundIdentity() {
  const texts = useTexts(identityTexts)
  const { mePersonalFilePagePhone } = useTexts(personalFileTexts)
  // The service is looked up when the bloc loads, not when it is created.
  const bloc = useBloc((it) => new ContentBloc(() => it.getRequired(IMemberService).fetchIdentifyBoundInfo()))
  // idType is the text to show, while idNumType is the code to compare, and it is a string: “1”
  // adds the three lines about birth and gender, “2” leaves them out. An empty handset drops the
  // phone line as well.
  return (
    <ContentView bloc={bloc} isFixed>
      {({ idNumType, idType, realName, idNumber, birthday, country, sex, handset }) => (
        <>
          <FieldLine label={texts.meIdentifyVerificationTypeOfCertificate}>{idType}</FieldLine>
          <FieldLine label={texts.meIdentifyVerificationName}>{realName}</FieldLine>
          <FieldLine label={texts.meIdentifyVerificationValidCertificate}>{idNumber}</FieldLine>
          {idNumType === typeWithBirth && (
            <>
              <FieldLine label={texts.meIdentifyVerificationBirthday}>{birthday}</FieldLine>
              <FieldLine label={texts.meIdentifyVerificationBirthPlace}>{country}</FieldLine>
              <FieldLine label={texts.meIdentifyVerificationGender}>{sex}</FieldLine>
            </>
          )}
          {handset && <FieldLine label={mePersonalFilePagePhone}>{handset}</FieldLine>}
        </>
      )}
    </ContentView>
  )
}
