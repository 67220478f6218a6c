import { ISpotService } from '#/core/contract/spot_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import styles from './guess_desc_widget.module.css'

/** How the game works, in the servers' words. */
export function GuessDescWidget() {
  const description = useSubject(useService(ISpotService).spot)?.guessDesc
  return description && <p className={styles.description}>{description}</p>
}
