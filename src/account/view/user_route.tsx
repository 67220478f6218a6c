import { Fragment, type ReactNode, useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { type RouterPageType, type RouteTable, route } from '#/framework/vq_router2/router_page.ts'

/** The `route` of a page that only a user can open, and whose content is his: for another one it begins anew. */
export const userRoute = <P,>(type: RouterPageType<P>, builder: (page: P) => ReactNode): RouteTable =>
  route(type, (page) => <OfOneUser>{builder(page)}</OfOneUser>, { isLoggedRequired: true })

function OfOneUser({ children }: { children: ReactNode }) {
  const { currentUser } = useUserLoginStatus()
  const [userId, setUserId] = useState(currentUser?.userId)
  // When he logs out, the page closes: it must not load for nobody before.
  if (currentUser && currentUser.userId !== userId) setUserId(currentUser.userId)
  return <Fragment key={userId}>{children}</Fragment>
}
