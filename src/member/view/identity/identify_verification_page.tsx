import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import forms from '#/account/view/form/account_form.module.css'
import { useTexts } from '#/core/intl/texts.ts'
import { identityTexts } from '#/member/intl/identity_texts.ts'
import { BoundIdentity } from '#/member/view/identity/bound_identity.tsx'
import { IdentityForm } from '#/member/view/identity/identity_form.tsx'

/** A form with which users prove their identity. Once the identity is verified, the page shows it instead. */
export function IdentifyVerificationPage() {
  const texts = useTexts(identityTexts)
  const { currentUser } = useUserLoginStatus()
  const submission = useFormSubmission()
  return (
    <AccountPage title={texts.meIdentifyVerificationPageTitle}>
      <h2 className={forms.title}>{texts.meIdentifyVerificationSubTitleInfo}</h2>
      {/* The form stays while it sends, because it closes the page itself after a success. */}
      {currentUser?.isBindIdNumber && !submission.isBusy ? (
        <BoundIdentity />
      ) : (
        <IdentityForm submission={submission} boundPhone={currentUser?.handset ?? ''} />
      )}
    </AccountPage>
  )
}
