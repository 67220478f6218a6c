import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { database } from '#/platform/database.ts'
import { inTime } from '#/platform/in_time.ts'

const longestWaitMs = 3000

/**
 * For changes that the user expects to last, such as settings. If the phone couldn't store the change, the user is told
 * why: it is full, or this window keeps no data at all.
 */
export async function tellUnlessKept(writing: Promise<boolean>): Promise<void> {
  if (await writing) return
  const isPhoneFull = await inTime('phone', longestWaitMs, database.isKept()).catch(() => true)
  const { notKeptOnPhone, nothingKept } = currentTexts(httpTexts)
  Ioc.get(IToastService)?.show(isPhoneFull ? notKeptOnPhone : nothingKept, { gravity: ToastGravity.CENTER })
}
