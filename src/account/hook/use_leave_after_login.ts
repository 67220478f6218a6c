import { useContext, useEffect } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { RoutePage } from '#/framework/vq_router2/route_page.ts'
import { EntryContext, useClose, useRouter } from '#/framework/vq_router2/use_router.ts'

/**
 * Closes a login page as soon as somebody is logged in. The user then gets the page `returnUrl`, or goes back to where
 * they were.
 */
export function useLeaveAfterLogin(returnUrl?: string): void {
  const { isLogged } = useUserLoginStatus()
  const router = useRouter()
  const close = useClose()
  const entry = useContext(EntryContext)
  // This login page stands in for the wanted page. The router replaces it by that page, so it must not close.
  const standsInForScreen = entry instanceof RoutePage && entry.location === returnUrl
  useEffect(() => {
    if (!isLogged || standsInForScreen) return
    close()
    if (returnUrl) void router.navigatePath(returnUrl)
  }, [isLogged, standsInForScreen, returnUrl, close, router])
}
