import { NoticeType } from '#/core/contract/notice_service.ts'
import type { EmptyState } from '#/framework/vq/empty_state.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { GuessAdvert } from '#/guess/view/guess_advert.tsx'
import { GuessDescWidget } from '#/guess/view/guess_desc_widget.tsx'
import { useNotices } from '#/ui/view/notice/use_notices.ts'
import { AboveRows } from '#/ui/view_kit/refresh/above_rows.tsx'
import styles from './guess_head.module.css'

interface Props {
  /** The state of the list below. */
  state: SeededSubject<EmptyState>
}

/** The explanation and the adverts above a list of the game. */
export const GuessHead = ({ state }: Props) => (
  <div className={styles.head}>
    <GuessDescWidget state={state} />
    <AboveRows state={state} isReady={useNotices(NoticeType.guessMain).length > 0}>
      <GuessAdvert />
    </AboveRows>
  </div>
)
