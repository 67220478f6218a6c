const shortestMs = 10_000
const longestMs = 60_000

/** How long a view waits before it loads again what has failed: each time longer, up to a minute. */
export class GrowingPauses {
  private nextMs = shortestMs

  /** Runs `load` after each pause, and as soon as the network is back, until the returned function is called. */
  run(load: () => void): () => void {
    let timer: ReturnType<typeof setTimeout> | undefined
    const pause = () => {
      timer = setTimeout(() => {
        this.nextMs = Math.min(2 * this.nextMs, longestMs)
        pause()
        load()
      }, this.nextMs)
    }
    pause()
    window.addEventListener('online', load)
    return () => {
      clearTimeout(timer)
      window.removeEventListener('online', load)
    }
  }

  /** The next pause is short again. */
  reset(): void {
    this.nextMs = shortestMs
  }
}
