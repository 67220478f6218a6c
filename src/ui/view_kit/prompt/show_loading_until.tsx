import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './show_loading_until.module.css'

/**
 * Shows a spinner and blocks all taps until the work is done. Returns the result of the work. With `giveUp` the user
 * can go "back" instead of waiting. `giveUp` is then called and should end the work at once.
 */
export async function showLoadingUntil<T>(work: Promise<T>, giveUp?: () => void): Promise<T> {
  const closedBy = giveUp ? 'back' : 'none'
  const overlay = router.showLayer(() => <LoadingOverlay />, { barrier: 'clear', closedBy })
  let isDone = false
  void overlay.then(() => {
    if (!isDone) giveUp?.()
  })
  try {
    return await work
  } finally {
    isDone = true
    overlay.close()
  }
}

/** For work that only reads something. Returns undefined if the user goes "back" instead of waiting. */
export const showLoadingUnlessLeft = <T,>(work: Promise<T>): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    showLoadingUntil(work, () => resolve(undefined)).then(resolve, reject)
  })

function LoadingOverlay() {
  return (
    <div className={styles.overlay} role="status">
      <Spinner size={32} />
    </div>
  )
}
