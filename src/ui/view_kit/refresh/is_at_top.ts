/** Whether the list is scrolled to its top. On a folding page this is true until the header is folded. */
export function isAtTop(scroller: HTMLElement): boolean {
  const foldWay = Number.parseFloat(getComputedStyle(scroller).getPropertyValue('--fold-way')) || 0
  // If the user has enlarged the text, the browser rounds these numbers.
  return scroller.scrollTop < foldWay + 1
}
