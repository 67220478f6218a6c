/** Leaves the place of a picture empty if the picture can't be loaded. Browsers would draw an icon there. */
export function hideBrokenPictures(): void {
  for (const type of ['error', 'load']) {
    const mark = ({ target }: Event) => {
      if (target instanceof HTMLImageElement) target.toggleAttribute('data-broken', type === 'error')
    }
    // These events don't bubble, so the listener must run in the capture phase.
    document.addEventListener(type, mark, true)
  }
}
