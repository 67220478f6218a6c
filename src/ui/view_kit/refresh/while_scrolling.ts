const pauseMs = 100

/**
 * Calls `run` now and then while the element scrolls, and once at the end. It may measure: at every event that would
 * make the phone lay out each new row twice. The function that this gives ends it.
 */
export function whileScrolling(element: HTMLElement, run: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  const plan = () => {
    timer ??= setTimeout(() => {
      timer = undefined
      run()
    }, pauseMs)
  }
  element.addEventListener('scroll', plan, { passive: true })
  return () => {
    element.removeEventListener('scroll', plan)
    clearTimeout(timer)
  }
}
