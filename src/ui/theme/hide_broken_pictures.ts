/** A picture that can't be had leaves its place empty, where a browser would draw a mark of its own. */
export function hideBrokenPictures(): void {
  for (const type of ['error', 'load']) {
    const mark = ({ target }: Event) => {
      if (target instanceof HTMLImageElement) target.toggleAttribute('data-broken', type === 'error')
    }
    // These events don't bubble, but can be heard on their way down.
    document.addEventListener(type, mark, true)
  }
}
