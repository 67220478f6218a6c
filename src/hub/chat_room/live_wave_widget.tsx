import styles from './live_wave_widget.module.css'

/** Three bars that move, for a room that is live. They rest within a `data-resting`. */
export const LiveWaveWidget = () => (
  <span className={styles.wave}>
    <i />
    <i />
    <i />
  </span>
)
