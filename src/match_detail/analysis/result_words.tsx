import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import styles from './result_words.module.css'

/** The results of several matches in a row, in the server's words. Each word has the colour of its result. */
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
