import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import styles from './result_words.module.css'

/** The results of some matches in a row, as the server words them, each in its colour. */
export const ResultWords = ({ results }: { results: readonly string[] }) => (
  <span className={styles.words}>
    {results.map((result, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same word comes again and again.
      <span key={index} style={{ color: MatchDetailHelper.getResultColor(result) }}>
        {MatchDetailHelper.getResult(result)}
      </span>
    ))}
  </span>
)
