import type { Delta } from 'quill'
import Clipboard from 'quill/modules/clipboard.js'

/** Two of these spaces indent a Chinese paragraph. The editor would drop them as meaningless. */
const wideBlank = '\u3000'
/** Stands in for such a space while the editor reads the HTML. This character appears in no text. */
const standIn = '\ue000'

/**
 * Reads HTML and keeps the indents of Chinese paragraphs. The editor uses it for pasted texts and for its first one.
 */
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
