import type { Delta } from 'quill'
import Clipboard from 'quill/modules/clipboard.js'

/** Two of these indent a Chinese paragraph. The editor would take them for blanks that mean nothing. */
const wideBlank = '\u3000'
/** From the range that no text uses. */
const standIn = '\ue000'

/** Reads HTML, which is also how the editor gets its first text, and keeps the indents. */
export class KeepingClipboard extends Clipboard {
  protected override normalizeHTML(page: Document): void {
    super.normalizeHTML(page)
    const texts = page.createTreeWalker(page.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) {
      const text = texts.currentNode as Text
      text.data = text.data.replaceAll(wideBlank, standIn)
    }
  }

  protected override convertHTML(html: string): Delta {
    const delta = super.convertHTML(html)
    for (const op of delta.ops) {
      if (typeof op.insert === 'string') op.insert = op.insert.replaceAll(standIn, wideBlank)
    }
    return delta
  }
}
