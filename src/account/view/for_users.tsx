import { Fragment, type ReactNode } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { accountTexts } from '#/account/intl/account_texts.ts'
import { useTexts } from '#/core/intl/texts.ts'
import buttons from '#/ui/theme/button.module.css'
import styles from './for_users.module.css'

/**
 * What only a user can see, such as those he follows. Anybody else is asked to log in. It starts anew for another user, who
 * must not see what was loaded for the one before.
 */
export function ForUsers({ children }: { children: ReactNode }) {
  const texts = useTexts(accountTexts)
  const { currentUser, checkAndLogin } = useUserLoginStatus()
  if (currentUser) return <Fragment key={currentUser.userId}>{children}</Fragment>
  return (
    <div className={styles.invitation}>
      {texts.logInToSee}
      <button type="button" className={buttons.filled} onClick={() => void checkAndLogin()}>
        {texts.logInNow}
      </button>
    </div>
  )
}
