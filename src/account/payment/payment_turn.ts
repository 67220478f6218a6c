import { Layer } from '#/framework/vq_router2/layer.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'

const openEntries = () => router.screen.value.map(({ entry }) => entry)

/** The state of one payment, from the tap to its outcome. */
export class PaymentTurn {
  /** The page on which the user tapped. */
  readonly page = openEntries().findLast((entry) => entry.isPage)
  /** Once the payment is sent, nothing stops it. */
  isSent = false
  isStopped = false
  private readonly entriesBefore = new Set(openEntries())

  /** Closes every sheet and dialog that this payment has opened on its page, including the caller's own question. */
  stop(): void {
    this.isStopped = true
    for (const entry of openEntries()) {
      if (entry instanceof Layer && entry.owner === this.page && !this.entriesBefore.has(entry))
        router.close(entry)
    }
  }
}
