import styles from './result_tally.module.css'

export type TallyPart = readonly [name: string | undefined, value: number | string, color: string]

interface Props {
  /** What is counted. */
  title: string
  /** One without a name is left out. */
  parts: readonly TallyPart[]
}

/** What the matches above come to. */
export const ResultTally = ({ title, parts }: Props) => (
  <p className={styles.tally}>
    <span>{title}</span>
    {parts.map(
      ([name, value, color]) =>
        name && (
          <span key={name}>
            {name}
            <span style={{ color }}>{value}</span>
          </span>
        ),
    )}
  </p>
)

export const rateText = (percentage: number | undefined): string =>
  percentage === undefined ? '-' : `${Math.trunc(percentage)}%`
