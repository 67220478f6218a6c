import { useTexts } from '#/core/intl/texts.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import styles from './no_data.module.css'

/** A line of text in place of an empty table or list. */
export function NoData({ tips }: { tips?: string }) {
  const { maDeNodata } = useTexts(matchPageTexts)
  return <p className={styles.line}>{tips ?? maDeNodata}</p>
}
