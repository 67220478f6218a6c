import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './show_loading_until.module.css'

/** Lets nobody tap anything while the work is done, and hands on how it ended. */
export async function showLoadingUntil<T>(work: Promise<T>): Promise<T> {
  const overlay = router.showLayer(() => <LoadingOverlay />, { barrier: 'clear', closedBy: 'none' })
  try {
    return await work
  } finally {
    overlay.close()
  }
}

function LoadingOverlay() {
  return (
    <div className={styles.overlay} role="status">
      <Spinner size={32} />
    </div>
  )
}
