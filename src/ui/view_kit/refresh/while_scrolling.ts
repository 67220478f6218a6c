const pauseMs = 100

/**
 * Calls `run` at intervals while the element scrolls, and once at the end. So `run` may measure elements. Doing that at
 * every scroll event would make the phone lay out each new row twice. The returned function stops this.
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
