/*
 * Looks up the route's ticket in `scannedTickets` and shows either a hint to scan the code or a
 * form that allows the login. Allowing sends the ticket through the account service, shows the
 * message of the answer and closes the page. Cancelling closes it without a request.
 */
import { Monitor } from 'lucide-react'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { scanLoginTexts } from '#/member/intl/scan_login_texts.ts'
import type { ScanLoginConfirm } from '#/member/routes.ts'
import { scannedTickets } from '#/member/view/scan_login/scanned_tickets.ts'
import buttons from '#/ui/theme/button.module.css'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './scan_login_confirm_page.module.css'

/** Asks the user whether the computer may log in whose code they have scanned. */
export function ScanLoginConfirmPage({ ticket }: ArgumentsOf<typeof ScanLoginConfirm>) {
  const texts = useTexts(scanLoginTexts)
  const prompt = usePrompt()
  const close = useClose()
  const accountService = useService(IAccountRemoteService)
  const submission = useFormSubmission()

  const allow = async () => {
    // Without a success the page stays open, so the user can try again. The form below gets the
    // same `submission` and so knows the state of this request.
    const success = await submission.submit(() => accountService.scanLoginConfirm(ticket))
    if (!success) return
    prompt.show(success.message)
    close()
  }
  // Comes after the hooks, because React needs the same hooks in the same order on each render.
  // The set isn't React state: adding a ticket doesn't by itself draw an open page again.
  if (!scannedTickets.has(ticket))
    return (
      <AccountPage title={texts.meConfirmLoginTitle}>
        <div className={styles.device}>
          <Monitor size={96} strokeWidth={1} />
          <p>{texts.notScanned}</p>
        </div>
      </AccountPage>
    )
  // The form has nothing to fill in, so it counts as complete from the start.
  return (
    <AccountPage title={texts.meConfirmLoginTitle}>
      <AccountForm
        form={submission}
        isComplete
        onSubmit={allow}
        submitText={texts.meConfirmLoginConfirm}
        footer={
          <button type="button" className={buttons.text} onClick={() => close()}>
            {texts.meConfirmLoginCancel}
          </button>
        }
      >
        <div className={styles.device}>
          <Monitor size={96} strokeWidth={1} />
          <h2>{texts.meConfirmLoginDevice}</h2>
          <p>{texts.meConfirmLoginDeviceTip}</p>
        </div>
      </AccountForm>
    </AccountPage>
  )
}
