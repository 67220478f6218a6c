import styles from './introduction.module.css'

/** What somebody says of himself, on his page. */
export const Introduction = ({ text }: { text?: string }) =>
  text && (
    <p className={styles.introduction}>
      <bdi>{text}</bdi>
    </p>
  )
