/*
 * Waits for accounts that a first login with another app leaves in a subject, and lets the user
 * bind an existing account or create one. Each account is taken out of the subject and then
 * handled in a loop of two steps, a sheet with the choices and a page that carries out the choice.
 * The loop ends when the user dismisses the sheet, the page reports that it is done, or the login
 * changes.
 */
import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { BindOrCreateAccountType } from '#/account/type/bind_or_create_account_type.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { Registration } from '#/member/service/registration.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'

const BindOrCreateAccountPage = lazyScreen(() =>
  import('#/member/view/login/bind_or_create_account_page.tsx').then((file) => file.BindOrCreateAccountPage),
)

/** After a first login with another app, asks the user which account it is for. */
export function offerBindOrCreate(container: ObjectContainer): void {
  const { authCallBackSubject } = container.getRequired(IThirdPartyAuthCallBackService)
  authCallBackSubject.subscribe((account) => {
    // Skips the empty value, including the one that the next line sends to this same subscriber.
    if (!account) return
    // Emptied before the offer starts, so that the same account isn't offered again to a later
    // subscriber.
    authCallBackSubject.next(undefined)
    void offer(container, account)
  })
}

async function offer(container: ObjectContainer, account: AuthCallBackModel) {
  const { meBindAccount, meCreateNewAccount, newNumber, newCredentials } = currentTexts(loginTexts)
  const bind = { title: meBindAccount, value: BindOrCreateAccountType.bind }
  const create = { title: meCreateNewAccount, value: BindOrCreateAccountType.create }
  // If the phone number had an account already, the carrier's login would have found it. So only a new account is
  // offered.
  const isNumber = account.loginType === LoginType.oneClick
  // Read once before the loop, so every round tests the same signal.
  const { untilLoginChanges } = container.getRequired(IUserLoginManager)
  // Shared by all rounds, so going back from the page and choosing again continues with the same
  // registration.
  const registration = new Registration(
    container.getRequired(IAccountRemoteService),
    container.getRequired(IThirdPartyRemoteService),
    account,
  )
  // A user who comes back from the page can still take the other choice.
  while (!untilLoginChanges.aborted) {
    // A one-click login gives a sheet with create alone, and any other login type gives bind and
    // create.
    const type = await showGenerallyBottomModalPopup(isNumber ? [create] : [bind, create], {
      reason: isNumber ? newNumber : newCredentials,
    })
    // Closing the sheet without a choice gives up the offer.
    if (!type) return
    const isUsedUp = await router.showLayer<boolean>(
      () => <BindOrCreateAccountPage type={type} registration={registration} />,
      { level: 'page' },
    )
    // A page left without a true result, for example by going back, leads to the sheet again.
    if (isUsedUp) return
  }
}
