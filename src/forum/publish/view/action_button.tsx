import styles from './action_button.module.css'

/** What a page is for, at the end of its bar. */
export const ActionButton = ({ title, onTap }: { title: string; onTap: () => void }) => (
  <button type="button" className={styles.action} onClick={onTap}>
    {title}
  </button>
)
