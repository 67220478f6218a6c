/*
 * Shows the check-in for the current day and looks at the clock every second. The text of the date
 * is both the snapshot and the key: while it stays the same nothing is rendered again, and when it
 * changes the widget is built anew with a fresh bloc.
 */
import { useSyncExternalStore } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { CheckInWidget } from '#/wallet/check_in/check_in_widget.tsx'
import { checkInTexts } from '#/wallet/intl/check_in_texts.ts'
import styles from './check_in_page.module.css'

function listenEverySecond(listener: () => void): () => void {
  const timer = setInterval(listener, 1000)
  return () => clearInterval(timer)
}

/** The page for the daily check-in. It loads everything again when a new day begins. */
export function CheckInPage() {
  const texts = useTexts(checkInTexts)
  // React compares snapshots by identity, so a new Date object would count as a change every time,
  // while equal strings do not. Parsed again below, the text gives local midnight, which the
  // calendar needs to find today's cell.
  const today = useSyncExternalStore(listenEverySecond, () => new Date().toDateString())
  return (
    <div className={styles.page}>
      <AppBar title={texts.meMineMainItemCheckIn} />
      <CheckInWidget key={today} today={new Date(today)} />
    </div>
  )
}
