interface Props {
  children: string
  /** Stands out wherever the text has it. */
  highlighted: string
}

export const HighlightedText = ({ children, highlighted }: Props) =>
  children.split(highlighted).flatMap((part, index) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text.
    index > 0 ? [<b key={index}>{highlighted}</b>, part] : [part],
  )
