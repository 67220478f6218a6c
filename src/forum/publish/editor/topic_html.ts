import type { Delta } from 'quill'
import { QuillDeltaToHtmlConverter } from 'quill-delta-to-html'

/** The public part of a topic. */
export interface HtmlText {
  readonly html: string
}

/** The content of an editor. Its HTML is only made when it is needed. Making it at each letter would be too slow. */
export class EditedText implements HtmlText {
  private readonly delta: Delta
  private made: string | undefined

  constructor(delta: Delta) {
    this.delta = delta
  }

  get html(): string {
    this.made ??= toHtml(this.delta)
    return this.made
  }
}

function toHtml(delta: Delta): string {
  const ops = delta.ops.map((op) =>
    typeof op.insert === 'string' ? { ...op, insert: op.insert.replace(collapsingBlank, '\u00a0') } : op,
  )
  return new QuillDeltaToHtmlConverter(ops, {
    // Makes a paragraph of each line.
    multiLineParagraph: false,
    inlineStyles: { size: (size) => `font-size:${size}` },
    linkTarget: '',
    customTagAttributes: (op) =>
      op.isImage() ? { style: 'max-width: 100%; object-fit: contain' } : undefined,
  }).convert()
}

/** The spaces that HTML doesn't show: one at the start of a line, and all but the last of several in a row. */
const collapsingBlank = /^ | (?= )/gm

/** Whether the HTML has neither text nor pictures. Even an empty editor contains a paragraph. */
export const isBlankHtml = (html: string): boolean =>
  !/<img\b/i.test(html) && html.replace(/<[^>]*>|&nbsp;/gi, '').trim() === ''

/** The text without HTML, for a plain text field. */
export function plainTextOf(html: string): string {
  const { body } = new DOMParser().parseFromString(html.replace(/(<br\b[^>]*>)\r?\n/gi, '$1'), 'text/html')
  for (const lineBreak of body.querySelectorAll('br')) lineBreak.replaceWith('\n')
  for (const block of body.querySelectorAll('p, div, li')) block.append('\n')
  return body.textContent.replace(/\n$/, '')
}
