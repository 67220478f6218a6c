/*
 * Shows short messages in a router layer while the app is in use, and through the system toast
 * while it is paused.
 */
import { Toast } from '#/app/app_services/view/toast.tsx'
import { type IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'
import { systemToast } from '#/platform/system_toast.ts'

const shownForMs = 2000

/** Shows one message at a time. A newer message replaces the one on the screen. */
export class ToastService implements IToastService {
  private isInBackground = false
  private shown: OpenLayer<void> | undefined

  constructor() {
    lifeCycle.onStateChange((state) => {
      // Only 'paused' counts as background; any other state brings messages back into the app.
      this.isInBackground = state === 'paused'
    })
  }

  show(message: string, { gravity = ToastGravity.BOTTOM }: { gravity?: ToastGravity } = {}): () => void {
    if (!message) return () => {}
    if (this.isInBackground) {
      void systemToast.show(message)
      return () => {}
    }
    this.shown?.close()
    const layer = router.showLayer(() => <Toast message={message} gravity={gravity} />, { level: 'toast' })
    this.shown = layer
    // The timer holds its own layer rather than this.shown, which may be a newer toast by then.
    setTimeout(() => layer.close(), shownForMs)
    return () => layer.close()
  }
}
