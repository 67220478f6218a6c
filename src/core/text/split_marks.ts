export interface MarkedSpan {
  readonly text: string
  /** What it stood between, if anything. */
  readonly mark?: string
}

/**
 * Takes a text apart in which some places are marked: with the marks "#@" "See @the rules@ or #ask#" has four spans. A mark
 * without its twin is text.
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
