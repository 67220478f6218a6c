import styles from './result_tally.module.css'

export type TallyPart = readonly [name: string | undefined, value: number | string, color: string]

interface Props {
  /** What is counted. */
  title: string
  /** The counted results. A part without a name is left out. */
  parts: readonly TallyPart[]
}

/** A line below some matches that counts their results. */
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
