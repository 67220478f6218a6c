import { Flame, Medal } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import styles from './record_badges.module.css'

/** The number of correct predictions in a row. Shows nothing for 0. */
export function SeriesWinLabel({ count = 0 }: { count?: number }) {
  const texts = useTexts(rowTexts)
  return (
    count > 0 && (
      <span className={styles.streak}>
        <Flame size={10} />
        {count}
        {texts.gusListSeriesWinText}
      </span>
    )
  )
}

/** The recent results in words, such as "近10中8". */
export const RecentRecordLabel = ({ text }: { text?: string }) =>
  text && (
    <span className={styles.recent}>
      <Medal size={10} />
      {text}
    </span>
  )

/** Wins and losses. */
export function UserRecord({ win = '-', loss = '-' }: { win?: number | string; loss?: number | string }) {
  const texts = useTexts(rowTexts)
  return (
    <span className={styles.record}>
      {texts.gusUserDataNameRecord} <b data-won>{win}</b>/<b>{loss}</b>
    </span>
  )
}

/** The latest results, with a letter for each prediction: "WWDL". */
export function RecentResults({ letters }: { letters: string }) {
  const texts = useTexts(rowTexts)
  return (
    <span className={styles.results}>
      {texts.gusRecentlyRecordCount(letters.length)}
      {[...letters].map((letter, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the letters have no state.
        <span key={index} className={styles.result} data-result={letter.toLowerCase()}>
          {letter}
        </span>
      ))}
      {texts.gusRecently}
    </span>
  )
}
