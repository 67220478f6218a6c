import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './show_loading_until.module.css'

/**
 * Lets nobody tap anything while the work is done, and hands on how it ended. With `giveUp`, "back" takes the person out
 * of it: the work should then end at once.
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

/** For what is only looked up. Nothing when the person goes "back" instead of waiting for it. */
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
