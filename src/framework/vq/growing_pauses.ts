const shortestMs = 10_000
const longestMs = 60_000

/** The pauses before a view repeats a failed load. Each one is longer than the one before, up to a minute. */
export class GrowingPauses {
  private nextMs = shortestMs

  /** Runs `load` after each pause, and as soon as the network is back. The returned function stops this. */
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

  /** Makes the next pause short again. */
  reset(): void {
    this.nextMs = shortestMs
  }
}
