import { useState } from 'react'
import { useLeaveAfterLogin } from '#/account/hook/use_leave_after_login.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { PrivacyWidget } from '#/account/view/field/privacy_widget.tsx'
import { LoginRow, type OtherLoginKind, useOtherLogins } from '#/account/view/other_logins.tsx'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { EmptyLoading } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { LoginPage } from '#/member/view/login/login_page.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import styles from './other_login_page.module.css'

/**
 * A single way to log in, for links that lead to it. Where it isn't offered, the usual login takes its place. Opening the
 * page logs nobody in.
 */
export function OtherLoginPage({ kind }: { kind: OtherLoginKind }) {
  const isOffered = useOtherLogins().includes(kind)
  const { isConfigured } = useService(IAppConfigService)
  if (isOffered) return <SingleLogin kind={kind} />
  // Whether guests may log in is up to the servers. In the first run of the app they may not have told yet. The usual
  // login would then be replaced while the user fills it in.
  if (isConfigured || kind !== 'visitor') return <LoginPage />
  return (
    <AccountPage>
      <EmptyLayout state={new EmptyLoading()} />
    </AccountPage>
  )
}

function SingleLogin({ kind }: { kind: OtherLoginKind }) {
  useLeaveAfterLogin()
  const texts = useTexts(loginTexts)
  const [isAgreed, setIsAgreed] = useState(false)
  return (
    <AccountPage title={texts.meLoginPageTitle}>
      <div className={styles.login}>
        <LoginRow kinds={[kind]} isAgreed={isAgreed} />
        <PrivacyWidget isAgreed={isAgreed} onChanged={setIsAgreed} />
      </div>
    </AccountPage>
  )
}
