import styles from './feature_row.module.css'

interface Props {
  title: string
  features: readonly string[]
}

/** A row that tells what a team or a player is known for, such as their strong points. */
export const FeatureRow = ({ title, features }: Props) => (
  <div className={styles.feature}>
    <h3>{title}</h3>
    <p>{features.join('、')}</p>
  </div>
)
