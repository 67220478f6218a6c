import { splitMarks } from '#/core/text/split_marks.ts'

interface Props {
  marks?: string
  children: string
}

/** Draws the parts between two "#" as `b` elements. `marks` can name other characters. */
export const MarkedText = ({ marks, children }: Props) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: the spans have no state.
  splitMarks(children, marks).map(({ text, mark }, index) => (mark ? <b key={index}>{text}</b> : text))
