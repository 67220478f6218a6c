import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { Ioc } from '#/framework/vq/object_container.ts'

/** For the writes of which a person believes that they hold from now on, such as his settings. */
export async function tellUnlessKept(writing: Promise<boolean>): Promise<void> {
  if (await writing) return
  const message = currentTexts(httpTexts).notKeptOnPhone
  Ioc.get(IToastService)?.show(message, { gravity: ToastGravity.CENTER })
}
