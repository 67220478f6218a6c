import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'

/** By the app itself: the page that logged in may have gone already. */
export function useShowLoginSuccess(): () => void {
  const toastService = useService(IToastService)
  return () => toastService.show(currentTexts(loginTexts).meLoginSuccess, { gravity: ToastGravity.CENTER })
}
