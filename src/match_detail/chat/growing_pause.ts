const firstMs = 1000
const longestMs = 30_000

/** How long to wait before the next attempt: each pause is twice the last one. */
export class GrowingPause {
  private nextMs = firstMs

  next(): number {
    const ms = this.nextMs
    this.nextMs = Math.min(ms * 2, longestMs)
    return ms
  }

  reset(): void {
    this.nextMs = firstMs
  }
}
