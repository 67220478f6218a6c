import styles from './application.module.css'

export function Application() {
  return (
    <div className={styles.frame}>
      <p className={styles.notice}>Kairon</p>
    </div>
  )
}
