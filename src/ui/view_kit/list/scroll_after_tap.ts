/** Long enough for a user who taps one button after another. */
const restMs = 1000

/**
 * Scrolls a bar of buttons after a tap on one of them, but not at once: the next tap would hit what takes its place. If
 * the user scrolls the bar meanwhile, it stays there. Returns a function that calls the scrolling off.
 */
export function scrollAfterTap(bar: HTMLElement, left: number): () => void {
  const timer = setTimeout(() => bar.scrollTo({ left, behavior: 'smooth' }), restMs)
  const moves = new AbortController()
  const stop = () => {
    clearTimeout(timer)
    moves.abort()
  }
  // The place of the bar wouldn't tell: the scroll after an earlier tap may still change it.
  for (const move of ['touchmove', 'wheel'])
    bar.addEventListener(move, stop, { passive: true, signal: moves.signal })
  return stop
}
