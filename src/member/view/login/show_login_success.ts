import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'

/** By the app itself: the page that logged in may have gone already. */
export const showLoginSuccess = (): void =>
  Ioc.getRequired(IToastService).show(currentTexts(loginTexts).meLoginSuccess, {
    gravity: ToastGravity.CENTER,
  })
