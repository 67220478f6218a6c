const firstMs = 1000
const longestMs = 30_000

/** The pause before the next attempt. Each pause is twice as long as the last, up to a limit. */
export class RetryPause {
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
