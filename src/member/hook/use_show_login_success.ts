import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'

/**
 * Returns a function that reports a successful login. It uses the app's own toasts, because the login page may have
 * closed already.
 */
export function useShowLoginSuccess(): () => void {
  const toastService = useService(IToastService)
  return () => toastService.show(currentTexts(loginTexts).meLoginSuccess, { gravity: ToastGravity.CENTER })
}
