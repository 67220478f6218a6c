import { splitMarks } from '#/core/text/split_marks.ts'

/** Shows as `b` what stands between two "#". */
export const MarkedText = ({ children }: { children: string }) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: the spans have no state.
  splitMarks(children).map(({ text, mark }, index) => (mark ? <b key={index}>{text}</b> : text))
