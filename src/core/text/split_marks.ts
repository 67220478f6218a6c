export interface MarkedSpan {
  readonly text: string
  /** The character that enclosed the text. Absent if it wasn't marked. */
  readonly mark?: string
}

/**
 * Splits a text at its marked parts. With the marks "#@", the text "See @the rules@ or #ask#" has four parts. A mark
 * that has no second one stays in the text.
 */
export function splitMarks(text: string, marks = '#'): MarkedSpan[] {
  const spans: MarkedSpan[] = []
  let end = 0
  for (const { index, 0: whole, 1: mark, 2: marked = '' } of text.matchAll(
    new RegExp(`([${marks}])(.*?)\\1`, 'gs'),
  )) {
    if (index > end) spans.push({ text: text.slice(end, index) })
    spans.push({ text: marked, mark })
    end = index + whole.length
  }
  if (end < text.length) spans.push({ text: text.slice(end) })
  return spans
}
