/*
 * Shows the game's description above a list. The text comes from a subject of the spot service, so
 * it appears once it is known, and `AboveRows` is also given the state of the list.
 */
import { ISpotService } from '#/core/contract/spot_service.ts'
import type { EmptyState } from '#/framework/vq/empty_state.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { AboveRows } from '#/ui/view_kit/refresh/above_rows.tsx'
import styles from './guess_desc_widget.module.css'

interface Props {
  /** The state of the list below. */
  state: SeededSubject<EmptyState>
}

/** How the game works, in the servers' words. */
export function GuessDescWidget({ state }: Props) {
  // Undefined while there is no spot or it has no description. `isReady` is then false.
  const description = useSubject(useService(ISpotService).spot)?.guessDesc
  return (
    <AboveRows state={state} isReady={Boolean(description)}>
      <p className={styles.description}>{description}</p>
    </AboveRows>
  )
}
