import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import styles from './selected_count.module.css'

interface Props {
  count: number
  tips: string
}

/** Shows how many matches will pass the filter. It stands at the start of the filter's bottom row. */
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
