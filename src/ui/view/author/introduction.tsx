import styles from './introduction.module.css'

/** What authors say about themselves on their page. */
export const Introduction = ({ text }: { text?: string }) =>
  text && (
    <p className={styles.introduction}>
      <bdi>{text}</bdi>
    </p>
  )
