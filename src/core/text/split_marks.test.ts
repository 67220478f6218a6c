/*
 * Checks how a text is cut at its marks. A part closes only at the mark that opened it, so "#a@"
 * stays whole.
 */
import { expect, test } from 'vitest'
import { splitMarks } from '#/core/text/split_marks.ts'

test.each<[string, string, (string | [mark: string, text: string])[]]>([
  ['#12#人查看', '#', [['#', '12'], '人查看']],
  ['点击查看@《声明》@#《协议》#', '@#', ['点击查看', ['@', '《声明》'], ['#', '《协议》']]],
  ['同意~<规则>~、#<创作规则>#。', '~#', ['同意', ['~', '<规则>'], '、', ['#', '<创作规则>'], '。']],
  ['*a\nb* 1 * 2', '*', [['*', 'a\nb'], ' 1 * 2']],
  ['#a@', '#@', ['#a@']],
  ['', '#', []],
])('%j with the marks %s', (text, marks, spans) => {
  // Marked spans become pairs and plain ones bare texts, which keeps the table short.
  expect(splitMarks(text, marks).map((span) => (span.mark ? [span.mark, span.text] : span.text))).toEqual(
    spans,
  )
})
