interface Props {
  children: string
  /** Stands out wherever the text has it. */
  marked: string
}

export const MarkedText = ({ children, marked }: Props) =>
  children.split(marked).flatMap((part, index) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text.
    index > 0 ? [<b key={index}>{marked}</b>, part] : [part],
  )
