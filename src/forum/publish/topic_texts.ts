import type { HtmlText } from '#/forum/publish/editor/topic_html.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** The texts that the author writes, and the author's consent to the rules. */
export class TopicTexts {
  readonly title: SeededSubject<string>
  readonly openContent: SeededSubject<HtmlText>
  /** The hidden part as plain text. */
  readonly content: SeededSubject<string>
  readonly isAgreeRule = new ValueSubject(false)

  constructor(start: { title?: string; openContent?: string; content?: string }, onChanged: () => void) {
    this.title = new ValueSubject(start.title ?? '', onChanged)
    this.openContent = new ValueSubject<HtmlText>({ html: start.openContent ?? '' }, onChanged)
    this.content = new ValueSubject(start.content ?? '', onChanged)
  }
}
