import { useContext, useEffect } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { EntryContext, useClose, useRouter } from '#/framework/vq_router2/use_router.ts'

/** A login page leaves as soon as somebody is logged in: for `returnUrl`, else back to where the person was. */
export function useLeaveAfterLogin(returnUrl?: string): void {
  const { isLogged } = useUserLoginStatus()
  const router = useRouter()
  const close = useClose()
  const entry = useContext(EntryContext)
  // The router then puts the wanted screen into this very page.
  const standsInForScreen = entry instanceof RoutePage && entry.location === returnUrl
  useEffect(() => {
    if (!isLogged || standsInForScreen) return
    close()
    if (returnUrl) void router.navigatePath(returnUrl)
  }, [isLogged, standsInForScreen, returnUrl, close, router])
}
