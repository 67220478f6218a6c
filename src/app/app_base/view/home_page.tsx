import styles from './home_page.module.css'

export function HomePage() {
  return <h1 className={styles.home}>Kairon</h1>
}
