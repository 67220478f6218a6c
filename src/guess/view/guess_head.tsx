import { GuessAdvert } from '#/guess/view/guess_advert.tsx'
import { GuessDescWidget } from '#/guess/view/guess_desc_widget.tsx'
import styles from './guess_head.module.css'

/** Above a list of the game. */
export const GuessHead = () => (
  <div className={styles.head}>
    <GuessDescWidget />
    <GuessAdvert />
  </div>
)
