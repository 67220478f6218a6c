import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { Ioc } from '#/framework/vq/object_container.ts'

/**
 * For changes that the user expects to last, such as settings. If the phone couldn't store the change, the user is
 * told.
 */
export async function tellUnlessKept(writing: Promise<boolean>): Promise<void> {
  if (await writing) return
  const message = currentTexts(httpTexts).notKeptOnPhone
  Ioc.get(IToastService)?.show(message, { gravity: ToastGravity.CENTER })
}
