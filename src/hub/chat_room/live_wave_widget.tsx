import styles from './live_wave_widget.module.css'

/** Three moving bars that mark a live room. They stand still inside an element with `data-resting`. */
export const LiveWaveWidget = () => (
  <span className={styles.wave}>
    <i />
    <i />
    <i />
  </span>
)
