import type { MouseEvent } from 'react'

const isTextField = (element: Element | null) => element instanceof HTMLTextAreaElement

/**
 * For `onMouseDown`. The page takes other sizes with the keyboard: it may only go when the tap has hit what it was aimed
 * at.
 */
export function keepKeyboard(event: MouseEvent): void {
  if (isTextField(document.activeElement) && !isTextField(event.target as Element)) event.preventDefault()
}
