import type { Delta } from 'quill'
import { QuillDeltaToHtmlConverter } from 'quill-delta-to-html'

/** The open part of a topic. */
export interface HtmlText {
  readonly html: string
}

/** What an editor holds. Its HTML is made when somebody asks for it: for each letter that would take too long. */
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
    // One paragraph for each line.
    multiLineParagraph: false,
    inlineStyles: { size: (size) => `font-size:${size}` },
    linkTarget: '',
    customTagAttributes: (op) =>
      op.isImage() ? { style: 'max-width: 100%; object-fit: contain' } : undefined,
  }).convert()
}

/** HTML shows no blank at the start of a line, and one in place of several. */
const collapsingBlank = /^ | (?= )/gm

/** Whether there is neither text nor a picture in it. An empty editor holds a paragraph all the same. */
export const isBlankHtml = (html: string): boolean =>
  !/<img\b/i.test(html) && html.replace(/<[^>]*>|&nbsp;/gi, '').trim() === ''

/** The text alone, as a field shows it. */
export function plainTextOf(html: string): string {
  const { body } = new DOMParser().parseFromString(html.replace(/(<br\b[^>]*>)\r?\n/gi, '$1'), 'text/html')
  for (const lineBreak of body.querySelectorAll('br')) lineBreak.replaceWith('\n')
  for (const block of body.querySelectorAll('p, div, li')) block.append('\n')
  return body.textContent.replace(/\n$/, '')
}
