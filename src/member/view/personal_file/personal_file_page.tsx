/*
 * Shows the current user's data in rows and connects the rows to the places where the data can be
 * changed. The user comes from `useUserLoginStatus`, and each read of it allows for there being
 * none, so the page then renders with empty values. Taps take one of two paths: `router.showLayer`
 * puts a page or dialog on top, while `router.navigate` goes to a declared route.
 */
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { SubmitButton } from '#/account/view/submit_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { preferenceTexts } from '#/member/intl/preference_texts.ts'
import { AvatarRow } from '#/member/view/personal_file/avatar_row.tsx'
import { IntroductionDialog } from '#/member/view/personal_file/introduction_dialog.tsx'
import { ModifyNickNamePage } from '#/member/view/personal_file/modify_nick_name_page.tsx'
import { PrivacyManagementPage } from '#/member/view/personal_file/privacy_management_page.tsx'
import { AccountSafetyPage } from '#/member/view/phone_and_password/account_safety_page.tsx'
import { ModifyPhonePage } from '#/member/view/phone_and_password/modify_phone_page.tsx'
import { BindPhone, IdentifyVerification } from '#/pages/member.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import styles from './personal_file.module.css'

/** The user's own data. A tap on a line lets the user change it. */
export function PersonalFilePage() {
  const texts = useTexts(personalFileTexts)
  const { mePrivacyManagement } = useTexts(preferenceTexts)
  const router = useRouter()
  const { currentUser: user, logout } = useUserLoginStatus()

  // Returns a handler, so calling `open(...)` while rendering shows nothing yet; the layer appears
  // on the tap. `void` discards what `showLayer` returns, as nothing here waits for it.
  const open = (Page: () => React.ReactNode) => () => void router.showLayer(() => <Page />, { level: 'page' })
  // `ModifyPhonePage` needs a present number to send a code to, so a user without one goes to
  // `BindPhone` instead. An empty `handset` counts as none.
  const openPhone = user?.handset ? open(ModifyPhonePage) : () => void router.navigate(new BindPhone())
  // The nickname row loses its tap only if `canModifyUserName` is exactly `false`; an undefined
  // flag, or no user, leaves it tappable.
  return (
    <PageFrame title={texts.mePersonalFilePageTitle}>
      <div className={styles.rows}>
        <AvatarRow path={user?.headerPic} />
        <SettingRow
          title={texts.mePersonalFilePageNickName}
          onTap={user?.canModifyUserName === false ? undefined : open(ModifyNickNamePage)}
        >
          {user?.userName}
        </SettingRow>
        <SettingRow title={texts.mePersonalFilePagePhone} onTap={openPhone}>
          {user?.handset}
        </SettingRow>
        <SettingRow
          title={texts.mePersonalFilePageModifyInfo}
          onTap={() => void router.showLayer(() => <IntroductionDialog />, { closedBy: 'back' })}
        >
          {user?.desc}
        </SettingRow>
        <SettingRow
          title={texts.mePersonalFilePageIdentify}
          onTap={() => void router.navigate(new IdentifyVerification())}
        >
          {user?.isBindIdNumber && texts.mePersonalFilePageBound}
        </SettingRow>
      </div>
      <div className={styles.rows}>
        <SettingRow title={texts.mePersonalFilePageAccountSafety} onTap={open(AccountSafetyPage)} />
        <SettingRow title={mePrivacyManagement} onTap={open(PrivacyManagementPage)} />
      </div>
      <div className={styles.logout}>
        <SubmitButton type="button" onClick={logout}>
          {texts.meLogout}
        </SubmitButton>
      </div>
    </PageFrame>
  )
}
