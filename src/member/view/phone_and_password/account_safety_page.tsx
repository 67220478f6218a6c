/*
 * Offers changing the password, resetting a forgotten one and cancelling the account. The two
 * password rows pass through `withPhone`, which looks at the current user's `handset` and either
 * runs the action or navigates to `BindPhone`. Cancelling skips that check and leads to a web
 * page.
 */
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { ForgetPassword } from '#/member/routes.ts'
import { ModifyPwdPage } from '#/member/view/phone_and_password/modify_pwd_page.tsx'
import { BindPhone } from '#/pages/member.ts'
import { Web } from '#/pages/web.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'

/** The actions for the account as a whole, such as a new password. */
export function AccountSafetyPage() {
  const texts = useTexts(personalFileTexts)
  const { meForgetPassword } = useTexts(loginTexts)
  const router = useRouter()
  const { currentUser } = useUserLoginStatus()

  /** Only accounts with a phone number have a password. Without one, a tap lets the user bind a number first. */
  const withPhone = (open: () => unknown) => () =>
    void (currentUser?.handset ? open() : router.navigate(new BindPhone()))
  // Not wrapped in `withPhone`, so a user without a number can get here too. The request itself
  // isn't made by this function; it just opens the page for it.
  const cancelAccount = () => {
    const url = getMarkUri(HttpRequestUrlType.api, OpenUrl.cancelAccount())
    void router.navigate(new Web({ url, title: texts.meCancelAccount }))
  }
  // `withPhone` is called during rendering and gives back the tap handler. The inner arrow
  // functions are needed, as otherwise the layer or route would open while the page renders.
  return (
    <PageFrame title={texts.meAccountSafetyPageTitle}>
      <SettingRow
        title={texts.meModifyPassword}
        onTap={withPhone(() => router.showLayer(() => <ModifyPwdPage />, { level: 'page' }))}
      />
      <SettingRow title={meForgetPassword} onTap={withPhone(() => router.navigate(new ForgetPassword()))} />
      <SettingRow title={texts.meCancelAccount} onTap={cancelAccount} />
    </PageFrame>
  )
}
