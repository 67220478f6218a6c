import type { MouseEvent } from 'react'

const isTextField = (element: Element | null) => element instanceof HTMLTextAreaElement

/**
 * For `onMouseDown`: keeps the keyboard open during the tap. The page changes its size when the keyboard closes, and
 * the tap would miss its target.
 */
export function keepKeyboard(event: MouseEvent): void {
  if (isTextField(document.activeElement) && !isTextField(event.target as Element)) event.preventDefault()
}
