/** Long enough for a user who taps one button after another. */
const restMs = 1000

/**
 * Scrolls a bar of buttons after a tap on one of them, but not at once: the next tap would hit what takes its place. If
 * the user scrolls the bar meanwhile, it stays there. Returns a function that calls the scrolling off.
 */
export function scrollAfterTap(bar: HTMLElement, left: number): () => void {
  const { scrollLeft } = bar
  const timer = setTimeout(() => {
    if (bar.scrollLeft === scrollLeft) bar.scrollTo({ left, behavior: 'smooth' })
  }, restMs)
  return () => clearTimeout(timer)
}
