import styles from './action_button.module.css'

/** The button for the main action of a page, at the end of its bar. */
export const ActionButton = ({ title, onTap }: { title: string; onTap: () => void }) => (
  <button type="button" className={styles.action} onClick={onTap}>
    {title}
  </button>
)
