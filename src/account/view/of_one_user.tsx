import { Fragment, type ReactNode, useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'

/** For pages that only a user can open, and whose content is his: for another one they begin anew. */
export function OfOneUser({ children }: { children: ReactNode }) {
  const { currentUser } = useUserLoginStatus()
  const [userId, setUserId] = useState(currentUser?.userId)
  // When he logs out, the page closes: it must not load for nobody before.
  if (currentUser && currentUser.userId !== userId) setUserId(currentUser.userId)
  return <Fragment key={userId}>{children}</Fragment>
}
