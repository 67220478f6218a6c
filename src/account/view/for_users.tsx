import { Fragment, type ReactNode } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { accountTexts } from '#/account/intl/account_texts.ts'
import { useTexts } from '#/core/intl/texts.ts'
import buttons from '#/ui/theme/button.module.css'
import styles from './for_users.module.css'

/**
 * Content that only a logged-in user can see, such as the people they follow. Without a login it shows an invitation to
 * log in. When another user logs in it is built anew, so that they don't see the former user's data.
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
