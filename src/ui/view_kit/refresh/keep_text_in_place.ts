/**
 * Scrolls on when something appears or vanishes above the text, so that the text stays at its place on the screen.
 * `measure` gives how far the text has moved. Call this before the browser draws the change.
 */
export function keepTextInPlace(scroller: HTMLElement, measure: () => number): void {
  // Some browsers do this by themselves, but not for every list. So that is switched off, or the text would move twice.
  scroller.style.overflowAnchor = 'none'
  scroller.scrollTop += measure()
  requestAnimationFrame(() => {
    scroller.style.overflowAnchor = ''
  })
}
