import { Fragment, type ReactNode, useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { type RouterPageType, type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

/**
 * The `route` of a page that needs a login and shows the user's own content. It is built anew when another user logs
 * in.
 */
export const userRoute = <P,>(type: RouterPageType<P>, builder: (page: P) => ReactNode): RouteTable =>
  route(type, (page) => <OfOneUser>{builder(page)}</OfOneUser>, { isLoggedRequired: true })

function OfOneUser({ children }: { children: ReactNode }) {
  const { currentUser } = useUserLoginStatus()
  const [userId, setUserId] = useState(currentUser?.userId)
  // After a logout the id is kept: the page is about to close, and must not load once more for nobody.
  if (currentUser && currentUser.userId !== userId) setUserId(currentUser.userId)
  return <Fragment key={userId}>{children}</Fragment>
}
