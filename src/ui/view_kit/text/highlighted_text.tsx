interface Props {
  children: string
  /** The part to highlight, wherever it occurs in the text. Upper and lower case must match. */
  highlighted: string
  /** The class of the `b` elements. */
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
