interface Props {
  children: string
  /** Stands out wherever the text has it. Upper and lower case count as different. */
  highlighted: string
  /** Of the `b` elements around it. */
  className?: string
}

export const HighlightedText = ({ children, highlighted, className }: Props) =>
  children.split(highlighted).flatMap((part, index) =>
    index > 0
      ? [
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no state.
          <b key={index} className={className}>
            {highlighted}
          </b>,
          part,
        ]
      : [part],
  )
