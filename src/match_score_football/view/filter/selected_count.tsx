import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import styles from './selected_count.module.css'

interface Props {
  count: number
  tips: string
}

/** At the start of a filter's bottom row: how many matches it will leave. */
export function SelectedCount({ count, tips }: Props) {
  const texts = useTexts(matchScoreFootballTexts)
  return (
    <>
      {texts.maScFoFilterSelectedCountText1} <span className={styles.count}>{count}</span>{' '}
      {texts.maScFoFilterSelectedCountText2}
      <small className={styles.tips}>{tips}</small>
    </>
  )
}
