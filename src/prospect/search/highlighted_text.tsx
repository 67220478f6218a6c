import { Fragment } from 'react'
import styles from './highlighted_text.module.css'

interface Props {
  text: string
  /** Stands out wherever it occurs, letter by letter as it was typed. */
  keyword: string
}

export const HighlightedText = ({ text, keyword }: Props) =>
  text.split(keyword).map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no state.
    <Fragment key={index}>
      {index > 0 && <mark className={styles.hit}>{keyword}</mark>}
      {part}
    </Fragment>
  ))
