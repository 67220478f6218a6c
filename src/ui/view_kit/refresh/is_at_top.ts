/** Whether the user is at the beginning of a list. On a folding page that is so until the page is folded. */
export function isAtTop(scroller: HTMLElement): boolean {
  const foldWay = Number.parseFloat(getComputedStyle(scroller).getPropertyValue('--fold-way')) || 0
  // With large text the browser rounds.
  return scroller.scrollTop < foldWay + 1
}
