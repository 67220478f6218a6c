/*
 * Offers a text or a picture in a sheet with one useful action and a way out.
 */
import { previewOf } from '#/platform/browser/social_sheets.ts'
import { askPerson, say } from '#/platform/browser/system_sheet.ts'
import { gallery } from '#/platform/gallery.ts'

const title = () => say('Share', '分享')
const cancel = () => ({ text: say('Cancel', '取消'), answer: async () => {} })

export async function shareText(text: string): Promise<void> {
  // The clipboard's promise becomes the sheet's answer, so the await below also waits for the
  // copying and rejects if that fails.
  const copy = { text: say('Copy', '复制'), answer: () => navigator.clipboard.writeText(text) }
  await askPerson(title(), [previewOf({ text })], [copy, cancel()])
}

export async function shareImage(image: Uint8Array): Promise<void> {
  const save = {
    text: say('Save picture', '保存图片'),
    answer: async () => void (await gallery.save(image, `kairon_${Date.now()}.png`)),
  }
  await askPerson(title(), [previewOf({ image })], [save, cancel()])
}
