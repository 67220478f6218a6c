import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { Ioc } from '#/framework/vq/object_container.ts'

let isTold = false

/** Tells the user that a database has lost its data. Says so once, also when several databases are damaged. */
export function tellOfDamage(): void {
  if (isTold) return
  isTold = true
  Ioc.get(IToastService)?.show(currentTexts(httpTexts).dataDamaged, { gravity: ToastGravity.CENTER })
}
