import { Fragment, type ReactNode, useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import {
  type PageView,
  type RouterPage,
  type RouterPageType,
  type RouteTable,
  route,
} from '#/framework/vq_router2/router_page.ts'

/**
 * The `route` of a page that needs a login and shows the user's own content. It is built anew when another user logs
 * in.
 */
export const userRoute = <P extends RouterPage>(type: RouterPageType<P>, View: PageView<P>): RouteTable =>
  route(type, View, { Frame: OfOneUser, isLoggedRequired: true })

function OfOneUser({ children }: { children: ReactNode }) {
  const { currentUser } = useUserLoginStatus()
  const [userId, setUserId] = useState(currentUser?.userId)
  // After a logout the id is kept: the page is about to close, and must not load once more for nobody.
  if (currentUser && currentUser.userId !== userId) setUserId(currentUser.userId)
  return <Fragment key={userId}>{children}</Fragment>
}
