import { Layer } from '#/framework/vq_router2/layer.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'

const openEntries = () => router.screen.value.map(({ entry }) => entry)

/** One payment, from the tap to its outcome. */
export class PaymentTurn {
  /** Where he has tapped. */
  readonly page = openEntries().findLast((entry) => entry.isPage)
  /** From here on nothing stops it. */
  isSent = false
  isStopped = false
  private readonly entriesBefore = new Set(openEntries())

  /** Closes all that it has opened on its page, also the caller's own question. */
  stop(): void {
    this.isStopped = true
    for (const entry of openEntries()) {
      if (entry instanceof Layer && entry.owner === this.page && !this.entriesBefore.has(entry))
        router.close(entry)
    }
  }
}
