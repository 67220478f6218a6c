/**
 * Leaves the place of a picture empty while the picture can't be loaded. Browsers would draw an icon there. They also
 * never try again by themselves, so the picture is loaded again as soon as the network is back.
 */
export function hideBrokenPictures(): void {
  for (const type of ['error', 'load']) {
    const mark = ({ target }: Event) => {
      if (target instanceof HTMLImageElement) target.toggleAttribute('data-broken', type === 'error')
    }
    // These events don't bubble, so the listener must run in the capture phase.
    document.addEventListener(type, mark, true)
  }
  addEventListener('online', () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('img[data-broken]')) {
      // Setting `src` loads the picture again, even if the address is the same or the picture comes from `srcset`.
      const { src } = picture
      picture.src = src
    }
  })
}
