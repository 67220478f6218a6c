/*
 * Tells the user in a modal layer that the check-in succeeded, with the reward if there is one.
 * Both parts of the reward are optional: a check-in whose answer was lost arrives here with an
 * empty object, and then the picture, the title and the button remain.
 */
import { CalendarCheck } from 'lucide-react'
import { useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { useOwnFocus } from '#/ui/view_kit/dialog/use_own_focus.ts'
import type { CheckInRightModel } from '#/wallet/check_in/check_in_models.ts'
import { checkInTexts } from '#/wallet/intl/check_in_texts.ts'
import styles from './check_in_success_dialog.module.css'

/** Shows the reward for a check-in. */
export function CheckInSuccessDialog({ right: { getDays, note } }: { right: CheckInRightModel }) {
  const texts = useTexts(checkInTexts)
  const close = useClose()
  // A script can focus a div only if it has a tabIndex, hence the -1 on the element below.
  const dialog = useRef<HTMLDivElement>(null)
  useOwnFocus(dialog)
  // An empty note is left out. getDays is compared with undefined because a plain truth check
  // would make React print a bare 0 for zero days, without the paragraph and its unit.
  return (
    <div
      ref={dialog}
      className={styles.dialog}
      data-theme="light"
      role="dialog"
      aria-modal
      aria-label={texts.meCheckInSuccess}
      tabIndex={-1}
    >
      <div className={styles.picture}>
        <CalendarCheck size={56} strokeWidth={1.5} />
      </div>
      <div className={styles.panel}>
        <h2>{texts.meCheckInSuccess}</h2>
        {note && <p>{note}</p>}
        {getDays !== undefined && (
          <p className={styles.days}>
            <b>{getDays}</b>
            {texts.meCheckInDayUnit}
          </p>
        )}
        <button type="button" onClick={() => close()}>
          {texts.meCheckInSuccessConfirm}
        </button>
      </div>
    </div>
  )
}
